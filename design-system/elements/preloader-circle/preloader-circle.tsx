import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { preloaderCircle } from '../../foundations/schemes/preloader-circle';

/** An arc that travels round a ring while work is going on. */
@Component({ tag: 'nuvra-ui-preloader-circle', styleUrl: 'preloader-circle.css', shadow: true })
export class PreloaderCircle {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** normal or small. */
  @Prop({ reflect: true }) size = 'normal';

  render() {
    const isColorful = writeScheme(this, preloaderCircle) === preloaderCircle.schemes.colorful;
    const isSmall = this.size === 'small';
    const [width, r] = isSmall ? [40, 12] : [64, 24];
    const ring = { cx: width / 2, cy: width / 2, r, pathLength: 1 };
    return (
      <svg
        class={classes('preloader', isColorful && 'colorful', isSmall && 'small')}
        width={width}
        height={width}
        aria-hidden="true"
      >
        <circle class={classes('track')} {...ring} />
        <circle class={classes('spinner')} {...ring} />
      </svg>
    );
  }
}
