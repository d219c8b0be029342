import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import type { DateEventType } from '../../foundations/composites';
import { type Localization, currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { dateEvent } from '../../foundations/schemes/date-event';

const locales: Localization<string> = {
  en: 'en-US',
  de: 'de-DE',
  sv: 'sv-SE',
  nl: 'nl-NL',
  it: 'it-IT',
  hu: 'hu-HU',
  da: 'da-DK',
  fr: 'fr-FR',
  es: 'es-ES',
  pl: 'pl-PL',
  ro: 'ro-RO',
  hr: 'hr-HR',
  cs: 'cs-CZ',
  sl: 'sl-SL',
};

function read(text: string | undefined): Date | undefined {
  if (!text?.trim()) return undefined;
  // a plain date is a local day: read as midnight in UTC it is the day before in half of the world
  const date = new Date(Number.isNaN(Number(text)) ? text.replace(/^\d{4}-\d\d-\d\d$/, '$&T00:00') : Number(text));
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** A date as on a calendar's leaf, in the device's time zone. */
@Component({ tag: 'nuvra-ui-date-event', styleUrl: 'date-event.css', shadow: true })
export class DateEvent {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** An ISO date, or milliseconds since 1970. */
  @Prop() date?: string;
  /** type-one has the time beside the month, type-two below it; type-three has the month beside the day. */
  @Prop() dateEventType = 'type-one';
  /** Shows the day alone. */
  @Prop({ reflect: true }) hideTime = false;
  /** Counts the hours to twelve. */
  @Prop({ reflect: true }) twelveHourFormat = false;
  /** A label after the time; nothing is converted. */
  @Prop() timeZone?: string;
  /** left or right. */
  @Prop({ reflect: true }) align = 'left';

  private locale = locales.en;

  componentWillLoad(): void {
    this.locale = currentLocalization(this.host, locales);
  }

  private time(date: Date) {
    const hourCycle = this.twelveHourFormat ? 'h12' : 'h23';
    return (
      <div class={classes('time-zone-wrapper')}>
        <span class={classes('time')}>
          {date.toLocaleTimeString(this.locale, { hour: '2-digit', minute: '2-digit', hourCycle })}
        </span>
        {this.timeZone && <span class={classes('time-zone')}>{this.timeZone}</span>}
      </div>
    );
  }

  private parts(date: Date, type: DateEventType) {
    const day = <div class={classes('date')}>{date.getDate()}</div>;
    const month = (
      <div class={classes('month-year')}>
        <span class={classes('month')}>{date.toLocaleDateString(this.locale, { month: 'short' })}</span>
        <span class={classes('year')}>{date.getFullYear()}</span>
      </div>
    );
    const time = !this.hideTime && this.time(date);
    if (type === 'type-three') return [<div class={classes('date-month-wrapper')}>{[day, month]}</div>, time];
    if (type !== 'type-one' && type !== 'type-two') return undefined;
    return [day, <div class={classes('month-time-wrapper')}>{[month, time]}</div>];
  }

  render() {
    writeScheme(this, dateEvent);
    const date = read(this.date);
    const type = this.dateEventType as DateEventType;
    return (
      <div class={classes('date-container', `date-${type}`, this.align === 'right' ? 'right' : 'left')}>
        {date && this.parts(date, type)}
      </div>
    );
  }
}
