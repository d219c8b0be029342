import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { onActivation } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { tagPill } from '../../foundations/schemes/tag-pill';

export interface TagPillValues {
  filterName: string;
  href?: string;
  text?: string;
  count?: number;
}

/** A small filter button. It only asks to be toggled: its group decides. */
@Component({ tag: 'nuvra-ui-tag-pill', styleUrl: 'tag-pill.css', shadow: { delegatesFocus: true } })
export class TagPill {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The label. */
  @Prop() text?: string;
  /** What the group reports for it. */
  @Prop() filterName = '';
  /** How many things it stands for. */
  @Prop() count?: number;
  /** Shows that number. */
  @Prop() showCount = true;
  /** An icon of the set, before the label. */
  @Prop() icon?: string;
  /** Opens this address in a new window, in place of toggling. */
  @Prop() href?: string;
  /** Shows a cross while it is selected. */
  @Prop() hasCloseButton?: boolean;
  /** Can't be used now. */
  @Prop() isDisabled = false;
  /** Its filter is on. */
  @Prop({ reflect: true }) isSelected = false;

  /** Used, by pointer or by key; it tells its values as they were first drawn. */
  @Event() toggle!: EventEmitter<TagPillValues>;

  private values?: TagPillValues;

  componentDidLoad(): void {
    const { filterName, href, text, count } = this;
    this.values = { filterName, href, text, count };
  }

  private readonly activate = (): void => {
    if (this.isDisabled) return;
    if (!this.href) this.toggle.emit(this.values);
    else if (safeAddress(this.href)) window.open(this.href, '_blank', 'noopener');
  };

  render() {
    writeScheme(this, tagPill);
    const { count, icon, isDisabled, isSelected } = this;
    return (
      <div class={classes('tag-pill-container')}>
        <div
          class={classes('tag-pill', isSelected && 'is-selected', isDisabled && 'is-disabled')}
          role="button"
          tabindex={0}
          aria-pressed={this.href ? undefined : String(Boolean(isSelected))}
          aria-disabled={String(Boolean(isDisabled))}
          onClick={this.activate}
          onKeyDown={onActivation(this.activate)}
        >
          {icon && <nuvra-ui-icon size="tiny" name={icon} aria-hidden="true" />}
          <div class={classes('tag-pill-title')}>{this.text}</div>
          {this.showCount && Number.isFinite(count) && <div class={classes('tag-pill-count')}>{count}</div>}
          {this.hasCloseButton && (
            <nuvra-ui-icon class={classes('tag-pill-close-icon')} name="close" size="small" ariaLabel="close" />
          )}
        </div>
      </div>
    );
  }
}
