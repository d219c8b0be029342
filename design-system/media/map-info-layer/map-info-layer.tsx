import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { CloseButton } from '../../elements/close-button/close-button';
import { configure, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { mapInfoLayer } from '../../foundations/schemes/map-info-layer';
import { CloseTexts } from './map-info-layer-texts';

/**
 * The card of a map's marker. The map shows a copy of it, so only attributes and content count.
 * @slot image - a picture above the text
 * @slot - the text
 */
@Component({
  tag: 'nuvra-ui-map-info-layer',
  styleUrls: ['../../elements/close-button/close-button.css', 'map-info-layer.css'],
  shadow: true,
})
export class MapInfoLayer {
  @Element() host!: HTMLElement;
  /** The colour scheme, white without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its own background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** Stands before the title. */
  @Prop({ reflect: true }) location?: string;
  /** The title, also that of the marker. */
  @Prop({ reflect: true }) headerTitle?: string;
  /** The categories that the map filters the marker by: "Solar, Wind". */
  @Prop({ reflect: true }) filterText?: string;
  /** An icon for each of them. */
  @Prop({ reflect: true }) filterIcon?: string;
  /** The attribute `small="true"` makes the card narrow. */
  @Prop() small = false;

  /** The close icon was used. */
  @Event() closeClicked!: EventEmitter<MouseEvent>;

  private closeText = CloseTexts.en;

  componentWillLoad(): void {
    this.closeText = currentLocalization(this.host, CloseTexts);
    followChildren(this, () => {
      const image = firstElementByTag(this.host, 'nuvra-ui-image');
      if (!image?.hasAttribute('aspect-ratio')) configure(image, { width: '100%', height: 'auto' });
    });
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, mapInfoLayer).contentBackgroundColor;
  }

  render() {
    const { contentBackgroundColor } = writeScheme(this, mapInfoLayer);
    return (
      <div class={classes('info-layer')}>
        <nuvra-ui-background class={classes('container')} color={contentBackgroundColor}>
          <div class={classes('header')}>
            <nuvra-ui-text class={classes('header-title')} fontWeight="bold">
              {`${this.location ? `${this.location}: ` : ''}${this.headerTitle ?? ''}`}
            </nuvra-ui-text>
            <CloseButton label={this.closeText} size="small" onClick={(event) => this.closeClicked.emit(event)} />
          </div>
          <div class={classes('content')}>
            <slot name="image" />
            <div class={classes('copy')}>
              <slot />
            </div>
          </div>
        </nuvra-ui-background>
      </div>
    );
  }
}
