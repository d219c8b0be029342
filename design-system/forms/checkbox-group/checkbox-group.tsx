import { Component, Element, Host, Prop, Watch, h } from '@stencil/core';
import { followChildren, holds } from '../../foundations/children';
import { writeScheme } from '../../foundations/scheme';
import { checkbox } from '../../foundations/schemes/checkbox';
import type { Checkbox } from '../checkbox/checkbox';
import { ChoiceGroup } from '../choice-group';

/**
 * Checkboxes under one title, alike in size and colours. Each answers for itself.
 * @slot - the checkboxes
 * @slot group-info-icon - help beside the title
 */
@Component({ tag: 'nuvra-ui-checkbox-group', styleUrl: '../choice-group.css', shadow: true })
export class CheckboxGroup {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** The title. */
  @Prop() label = '';
  /** The size of the checkboxes: normal or small. */
  @Prop() size = 'normal';
  /** How the title looks: h3, h4, h5, abstract, copy or copy-small. */
  @Prop() groupLabelFormat?: string;
  /** Side by side. */
  @Prop() horizontalAlignment = false;

  private hasInfoIcon = false;

  componentWillLoad(): void {
    followChildren(this, () => {
      this.hasInfoIcon = holds(this.host, '[slot="group-info-icon"]');
      this.onScheme();
      this.onSize();
    });
  }

  private get checkboxes(): Checkbox[] {
    return Array.from(this.host.querySelectorAll<HTMLElement & Checkbox>(':scope > nuvra-ui-checkbox'));
  }

  @Watch('scheme')
  onScheme(): void {
    for (const box of this.checkboxes) box.scheme = this.scheme;
  }

  @Watch('size')
  onSize(): void {
    if (this.size) for (const box of this.checkboxes) box.size = this.size;
  }

  render() {
    writeScheme(this, checkbox);
    return (
      <Host role="group" aria-label={this.label || undefined}>
        <ChoiceGroup group={this} hasInfoIcon={this.hasInfoIcon} />
      </Host>
    );
  }
}
