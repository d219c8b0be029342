import { Component, Element, Host, Prop, h } from '@stencil/core';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { withLineBreaks } from '../../foundations/strings';

/**
 * One point of a bullet list, in its colours.
 * @slot html-text - content in place of `text`
 * @slot info-icon - help beside the text
 */
@Component({ tag: 'nuvra-ui-bullet-list-item', styleUrl: 'bullet-list-item.css', shadow: true })
export class BulletListItem {
  @Element() host!: HTMLElement;
  /** The text, as markup; a typed \n begins a new line. */
  @Prop() text?: string;
  /** Keeps a typed \n as it is. */
  @Prop() disableLineWrap = false;
  /** The bullet; without one the list gives its own. */
  @Prop({ reflect: true }) iconName?: string;
  /** Colours the bullet. */
  @Prop({ reflect: true }) highlight = false;
  /** Set by the list. */
  @Prop({ reflect: true }) size?: any;
  /** Set by the list. */
  @Prop() centeredIcon = false;
  /** Set by the list. */
  @Prop({ reflect: true }) alignInfoIcon = false;

  private textShadow = false;
  private isInfoIconAvailable = false;

  componentWillLoad(): void {
    this.textShadow = this.host.matches('nuvra-ui-bullet-list[text-shadow="true"] > *');
    followChildren(this, () => (this.isInfoIconAvailable = holds(this.host, '[slot="info-icon"]')));
  }

  private content() {
    if (holds(this.host, '[slot="html-text"]'))
      return (
        <span key="slotted">
          <slot name="html-text" />
        </span>
      );
    const { text } = this;
    return <span key="text" innerHTML={clean(this.disableLineWrap ? text : withLineBreaks(text))} />;
  }

  render() {
    const { iconName, isInfoIconAvailable } = this;
    const isLarge = this.size === 'large';
    const isSpread = isInfoIconAvailable && this.alignInfoIcon;
    return (
      <Host role="listitem">
        <div
          class={classes(
            'bullet-list-item-wrapper',
            isSpread && 'full-width',
            this.highlight && 'highlight',
            isLarge && 'large',
          )}
        >
          <nuvra-ui-icon
            class={classes('icon-content')}
            name={iconName}
            size={isLarge ? 'normal' : 'small'}
            aria-hidden="true"
            noSpace={!this.centeredIcon}
          />
          <div class={classes('bullet-list-item-title-wrapper', isSpread && 'full-width')}>
            <div
              class={classes(
                'bullet-list-item-title',
                this.textShadow && 'text-shadow',
                isInfoIconAvailable && 'info-icon-display',
                isSpread && 'align-info-icon',
              )}
            >
              {this.content()}
              {isInfoIconAvailable && (
                <span class={classes('bullet-list-info-icon', isSpread && 'remove-right-spacing')}>
                  <slot name="info-icon" />
                </span>
              )}
            </div>
          </div>
        </div>
      </Host>
    );
  }
}
