import { Component, Element, Prop, h } from '@stencil/core';
import { copyOf } from '../../foundations/children';
import { classes } from '../../foundations/classes';

/** A row of badges. It shows copies of the children that it has at the start. */
@Component({ tag: 'nuvra-ui-badges', styleUrl: 'badges.css', shadow: true })
export class Badges {
  @Element() host!: HTMLElement;
  /** left, center, right, space-between, space-around or space-evenly. */
  @Prop() alignment = 'left';
  /** The columns on a phone: 2col or 3col. */
  @Prop() mobileLayout = '2col';

  private badges: Element[] = [];

  componentWillLoad(): void {
    this.badges = Array.from(this.host.children);
  }

  render() {
    const layout = `alignment-${this.alignment} mobile-width-${this.mobileLayout}`;
    return (
      <div class={classes('badges-wrapper', layout)}>
        {this.badges.map((badge) => (
          <div class={classes('badge-wrapper')} ref={copyOf(badge)} />
        ))}
      </div>
    );
  }
}
