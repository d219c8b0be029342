/*
 * Draws four equal squares in a row and, if there is a text, a line below them. A render writes
 * the scheme first, then repeats one path at four offsets. Nothing here changes over time, so the
 * fading is left to the style sheet. Screen readers skip the squares but can read the text.
 */
import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { preloaderSquares } from '../../foundations/schemes/preloader-squares';

/** A square with softly rounded corners. */
const square =
  'M0.514736378,2.58933334 C-0.171578793,6.19666659 -0.171578793,9.80366629 0.514736378,13.4109995 C0.714659503,14.4629631 1.53741305,15.2857382 2.58934913,15.4856665 C4.37269108,15.8267383 6.18421221,15.9989445 7.999875,16 C9.80316139,16 11.6074478,15.8283336 13.4107342,15.4853336 C14.4626779,15.2855413 15.2853955,14.46267 15.4850136,13.4106667 C16.1716621,9.80333341 16.1716621,6.19633371 15.4850136,2.58900045 C15.2855681,1.53690603 14.4627692,0.713953417 13.4107342,0.514333514 C11.6272812,0.173252611 9.81564855,0.00104643635 7.999875,0 C6.18420171,0.00116523817 4.37268048,0.173482889 2.58934913,0.5146664 C1.53732191,0.714422269 0.714487162,1.5372785 0.514736378,2.58933334 Z';

/** Four squares that fade in turn while work is going on. */
@Component({ tag: 'nuvra-ui-preloader-squares', styleUrl: 'preloader-squares.css', shadow: true })
export class PreloaderSquares {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** A line under the squares. */
  @Prop() loaderText?: string;

  /**
   * A square is 16 units wide and starts 24 after the one before, which leaves gaps of 8. The last
   * ends at 72 + 16 = 88, the width of the view box, so more squares need a wider one.
   */
  render() {
    writeScheme(this, preloaderSquares);
    return (
      <div class={classes('preloader-wrapper')}>
        <svg class={classes('preloader-svg')} width="88" height="16" viewBox="0 0 88 16" aria-hidden="true">
          {[0, 24, 48, 72].map((x) => (
            <path class={classes('preloader-shape')} d={square} transform={`translate(${x} 0)`} />
          ))}
        </svg>
        {this.loaderText && <div class={classes('preloader-text')}>{this.loaderText}</div>}
      </div>
    );
  }
}
