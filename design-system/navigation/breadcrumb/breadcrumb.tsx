import { Component, Element, Event, type EventEmitter, Prop, State, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { onAnyChange } from '../../foundations/dom';
import { writeScheme } from '../../foundations/scheme';
import { breadcrumb } from '../../foundations/schemes/breadcrumb';

/** A step that the user has chosen. */
export interface BreadcrumbClickDetail {
  /** Its whole address. */
  target: string;
  title: string;
}

/** A step's markup as text: character references are read, tags are left as they stand. */
const textOf = ({ innerHTML }: Element) => Object.assign(document.createElement('textarea'), { innerHTML }).value;

/** The path to the page that is shown, drawn from its children: one `a` for each step. */
@Component({ tag: 'nuvra-ui-breadcrumb', styleUrl: 'breadcrumb.css', shadow: true })
export class Breadcrumb {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;

  @State() breadcrumbItems: Element[] = [];

  /** Drawn for the first time. */
  @Event() breadcrumbLoad!: EventEmitter<void>;
  /** A step before the last was clicked. */
  @Event() breadcrumbClick!: EventEmitter<BreadcrumbClickDetail>;

  componentWillLoad(): void {
    this.readSteps();
  }

  componentDidLoad(): void {
    this.breadcrumbLoad.emit();
    onAnyChange(() => this.readSteps(), this.host);
  }

  private readSteps(): void {
    for (const item of this.breadcrumbItems) item.removeAttribute('aria-current');
    this.breadcrumbItems = Array.from(this.host.children);
  }

  private readonly onClick = ({ currentTarget }: MouseEvent): void => {
    const { href, innerText } = currentTarget as HTMLAnchorElement;
    this.breadcrumbClick.emit({ target: href, title: innerText.trim() });
  };

  private step(item: Element, isLast: boolean) {
    return (
      <li>
        <a
          href={safeAddress(item.getAttribute('href'))}
          aria-current={isLast ? 'page' : undefined}
          onClick={isLast ? undefined : this.onClick}
        >
          {textOf(item)}
        </a>
        {!isLast && <nuvra-ui-icon name="chevron_small_right" size="small" noSpace={false} aria-hidden="true" />}
      </li>
    );
  }

  render() {
    writeScheme(this, breadcrumb);
    return (
      <nav class={classes('breadcrumb')} aria-label="breadcrumb">
        <ol>{this.breadcrumbItems.map((item, index, all) => this.step(item, index === all.length - 1))}</ol>
      </nav>
    );
  }
}
