import { Component, Element, Prop, State, Watch, h } from '@stencil/core';
import { getAllSvgNames } from '../../foundations/svg-loader';

/** An icon by name or, without one, any icon of the set. */
@Component({ tag: 'nuvra-ui-random-icon' })
export class RandomIcon {
  @Element() host!: HTMLElement;
  /** Which icon; without one, chance decides. */
  @Prop() name?: string;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The box is as wide as the drawing; false makes it a square. */
  @Prop() noSpace?: boolean;
  /** top, center or bottom of its box. */
  @Prop() alignmentY = 'center';
  /** left, center or right of its box. */
  @Prop() alignmentX = 'center';
  /** normal, small or tiny. */
  @Prop() size = 'normal';

  @State() shownName?: string;

  private allNames: string[] = [];

  async componentWillLoad(): Promise<void> {
    this.allNames = await getAllSvgNames('icon');
    this.host.replaceChildren(); // a copy brings what the original has drawn
    this.setName();
  }

  @Watch('name')
  setName(): void {
    this.shownName = this.name || this.allNames[Math.floor(Math.random() * this.allNames.length)];
  }

  render() {
    const { alignmentX, alignmentY, noSpace = true, scheme, shownName, size } = this;
    return (
      <nuvra-ui-icon
        name={shownName}
        alignmentX={alignmentX}
        alignmentY={alignmentY}
        size={size}
        scheme={scheme}
        noSpace={noSpace}
      />
    );
  }
}
