import { Component, Host, Prop, h } from '@stencil/core';

/** One slide of a carousel. @slot - its content */
@Component({ tag: 'nuvra-ui-carousel-item', styleUrl: 'carousel-item.css', shadow: true })
export class CarouselItem {
  /** What a screen reader says of the slide. */
  @Prop() ariaLabel: string | null = null;

  render() {
    const { ariaLabel } = this;
    return (
      <Host role={ariaLabel ? 'group' : undefined} aria-label={ariaLabel}>
        <slot />
      </Host>
    );
  }
}
