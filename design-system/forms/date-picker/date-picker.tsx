import { Component, Element, Event, type EventEmitter, Listen, Prop, State, Watch, h } from '@stencil/core';
import {
  addDays,
  addMonths,
  formatISO,
  getDaysInMonth,
  isSameMonth,
  isValid,
  isWeekend,
  parseISO,
  startOfMonth,
  startOfWeek,
} from 'date-fns';
import { standBeside } from '../../foundations/beside';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { getMonthName, getWeekdayNames } from '../../foundations/dates';
import { sendFormAround } from '../../foundations/dom';
import { KeyName, isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { isTouchDevice } from '../../foundations/viewport';
import { DateTexts } from '../date-texts';
import { FormComponent, faultOf } from '../form-component';
import { DatePickerTexts } from './date-picker-texts';

/** A local day as "2024-12-24". */
const isoDay = (date: Date) => formatISO(date, { representation: 'date' });
/** The same from "24.12.2024", as pages write it too. */
const toIso = (text: string | undefined) => text?.replace(/^(\d\d)\.(\d\d)\.(\d{4})$/, '$3-$2-$1');

/** The weeks that show a month, Monday to Sunday: mostly five, so that the calendar keeps its height. */
function weeksOf(month: Date): Date[][] {
  const isLong = month.getDay() === 0 || (month.getDay() === 6 && getDaysInMonth(month) === 31);
  const monday = startOfWeek(month, { weekStartsOn: 1 });
  return Array.from({ length: isLong ? 6 : 5 }, (_, week) =>
    Array.from({ length: 7 }, (_day, day) => addDays(monday, 7 * week + day)),
  );
}

/**
 * A date, typed or chosen in a calendar. On a touch device the browser's own date field takes it.
 * @slot info-icon - help at the end of the field
 */
@Component({ tag: 'nuvra-ui-date-picker', styleUrl: 'date-picker.css', shadow: { delegatesFocus: true } })
export class DatePicker extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** What `value` is called in a form. */
  @Prop() name = '';
  /** The date as "2024-12-24", or empty. */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** The date as the field shows it. */
  @Prop({ reflect: true, mutable: true }) formattedValue = '';
  /** The date to begin with, as "24.12.2024". */
  @Prop({ reflect: true }) selectedDate?: string;
  /** The first day that may be chosen, as "2024-12-24" or "24.12.2024". */
  @Prop({ reflect: true, mutable: true }) min = '1950-01-01';
  /** The last one. */
  @Prop({ reflect: true, mutable: true }) max = '2100-12-24';
  /** `min`, counted back from today. */
  @Prop() maxDaysBefore?: number;
  /** `max`, counted from today. */
  @Prop() maxDaysAfter?: number;
  /** Saturdays and Sundays may be chosen. */
  @Prop() weekends = true;
  /** Days that may not be chosen: "2024-12-24,2024-12-25". */
  @Prop() disableDates?: string;
  /** Takes today where there is no date. */
  @Prop() selectToday?: boolean;
  /** Closes the calendar when a day is chosen. */
  @Prop() closeOnSelect = true;
  /** Has no calendar. */
  @Prop() hidePopup = false;
  /** How the date is written; without it as in the page's language. */
  @Prop({ mutable: true }) dateFormat?: string;
  /** What to say of a date before `min` or after `max`. */
  @Prop() dateRangeErrorMessage?: string;
  /** Must have a date. */
  @Prop() required?: boolean;
  /** Can't be changed now. */
  @Prop() disabled?: boolean;
  /** The label, as markup. */
  @Prop() label?: string;
  /** The label stands above the field and not in it. */
  @Prop() labelOutside = false;
  /** normal or small. */
  @Prop() size = 'normal';
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong with this date. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when a date is required; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;
  /** Shows `successMessage`. */
  @Prop() success = false;
  /** What went well. */
  @Prop() successMessage?: string;
  /** Shows `infoMessage`. */
  @Prop() info = false;
  /** What to know. */
  @Prop() infoMessage?: string;
  /** Offers to empty the field. */
  @Prop() clearInputIcon = true;
  /** The colours of the field; without them the background decides. */
  @Prop({ reflect: true }) scheme?: string;

  /** The first day of the month that the calendar shows. */
  @State() month = startOfMonth(new Date());
  @State() isOpen = false;

  /** Another date, by the user or by the page. */
  @Event() valueChanged!: EventEmitter<string>;

  private readonly isTouch = isTouchDevice();
  private words!: typeof DatePickerTexts.en & typeof DateTexts.en;
  private field!: HTMLNuvraUiInputElement;
  private hasInfoIcon = false;
  private isTyping = false;

  componentWillLoad(): void {
    this.words = { ...currentLocalization(this.host, DatePickerTexts), ...currentLocalization(this.host, DateTexts) };
    this.dateFormat ||= this.words.dateFormat;
    followChildren(this, () => (this.hasInfoIcon = holds(this.host, '[slot="info-icon"]')));
    this.onLimits();
    this.onDaysBefore();
    this.onDaysAfter();
    this.showMonth();
  }

  override componentDidLoad(): void {
    const preset = toIso(this.selectedDate);
    if (preset && preset !== this.selectedDate) this.value = preset;
    this.onSelectToday();
    super.componentDidLoad();
  }

  override componentDidRender(): void {
    super.componentDidRender();
    // the field writes these too, so that what was drawn last says nothing about them
    const { errorMessage, invalid, value } = this;
    Object.assign(this.field, { errorMessage, invalid, value: value ?? '' });
  }

  @Watch('min')
  @Watch('max')
  onLimits(): void {
    this.min = toIso(this.min) || '1950-01-01';
    this.max = toIso(this.max) || '2100-12-24';
  }

  @Watch('maxDaysBefore')
  onDaysBefore(): void {
    if (this.maxDaysBefore) this.min = isoDay(addDays(new Date(), -this.maxDaysBefore));
  }

  @Watch('maxDaysAfter')
  onDaysAfter(): void {
    if (this.maxDaysAfter) this.max = isoDay(addDays(new Date(), this.maxDaysAfter));
  }

  @Watch('min')
  @Watch('max')
  @Watch('weekends')
  @Watch('disableDates')
  onRules(): void {
    if (this.invalid) void this.validate();
  }

  @Watch('selectToday')
  onSelectToday(): void {
    if (this.selectToday && !this.value) this.value = isoDay(new Date());
  }

  @Watch('value')
  onValue(): void {
    // whoever types must be able to take a digit back
    if (!this.value && this.selectToday && !this.isTyping) return this.onSelectToday();
    this.showMonth();
    void this.handleCustomValidation(); // what the page has found wrong was about the date before
    this.valueChanged.emit(this.value ?? '');
  }

  @Listen('infoIconClick')
  close(): void {
    this.isOpen = false;
  }

  @Listen('click', { target: 'document' })
  onClickAnywhere(event: MouseEvent): void {
    if (!event.composedPath().includes(this.host)) this.close();
  }

  @Listen('focusout')
  onFocusOut({ relatedTarget }: FocusEvent): void {
    if (relatedTarget && !this.host.contains(relatedTarget as Node)) this.close();
  }

  /** Before a dialog around it hears of the key: that stays. */
  @Listen('keydown', { target: 'document', capture: true })
  onKeyAnywhere(event: KeyboardEvent): void {
    if (event.key !== KeyName.ESCAPE || !this.isOpen || !this.hasCalendar) return;
    event.stopPropagation();
    event.preventDefault();
    void this.leaveCalendar();
  }

  protected override reset(): void {
    super.reset();
    // half a date has no value, and still stands there
    if (!this.value) this.field.dispatchEvent(new globalThis.Event('formReset'));
  }

  private get hasCalendar(): boolean {
    return !this.isTouch && !this.hidePopup;
  }

  private get day(): Date | undefined {
    const day = parseISO(this.value ?? '');
    return isValid(day) ? day : undefined;
  }

  private showMonth(): void {
    this.month = startOfMonth(this.day ?? new Date());
  }

  private isDisabledDate(day: Date): boolean {
    return this.disableDates?.split(',').includes(isoDay(day)) ?? false;
  }

  private get outsideMessage(): string {
    return this.dateRangeErrorMessage || this.words.dateRangeErrorMessage;
  }

  protected override missing(): string | undefined {
    return !this.value && faultOf(this.field) ? this.outsideMessage : super.missing();
  }

  override fault(): string | undefined {
    const { day, words } = this;
    if (!day) return undefined;
    const isOutside = day < parseISO(this.min) || day > parseISO(this.max);
    const faults = [
      !this.weekends && isWeekend(day) && words.weekendErrorMessage,
      isOutside && this.outsideMessage,
      this.isDisabledDate(day) && words.disableDatesErrorMessage,
    ];
    return faults.filter(Boolean).join(' ') || undefined;
  }

  private takeFromField(isTyping: boolean): void {
    this.isTyping = isTyping;
    if (this.field.value !== (this.value ?? '')) this.value = this.field.value;
    else if (this.invalid || faultOf(this.field)) void this.validate(); // a wrong date has no value that would change
    this.isTyping = false;
    this.formattedValue = this.field.formattedValue;
  }

  /** The focus would vanish with the calendar. */
  private async leaveCalendar(): Promise<void> {
    if (this.host.shadowRoot!.activeElement?.closest(`.${classes('calendar')}`)) await this.field.focusInput();
    this.close(); // the field has just opened it
  }

  /** The field finds no form: it stands in the shadow tree. */
  private readonly onFieldKeyDown = (event: KeyboardEvent): void => {
    const isInField = (event.composedPath()[0] as Element).localName === 'input';
    if (event.key === KeyName.ENTER && isInField) sendFormAround(this.host);
  };

  private readonly onLeaveField = (): void => {
    if (!faultOf(this.field)) this.onSelectToday();
    if (!this.hasCalendar) this.close(); // only the field's look tells of it
  };

  private onDayKeyDown(event: KeyboardEvent, day: Date): void {
    if (this.disabled) return;
    const cell = event.currentTarget as HTMLTableCellElement;
    const { previousElementSibling: above, nextElementSibling: below } = cell.parentElement!;
    const neighbours: Record<string, Element | null | undefined> = {
      [KeyName.LEFT]: cell.previousElementSibling,
      [KeyName.RIGHT]: cell.nextElementSibling,
      [KeyName.UP]: above?.children[cell.cellIndex],
      [KeyName.DOWN]: below?.children[cell.cellIndex],
    };
    if (event.key in neighbours) (neighbours[event.key] as HTMLElement | undefined)?.focus();
    else if (isActivation(event)) {
      this.value = isoDay(day);
      if (this.closeOnSelect) void this.leaveCalendar();
      event.stopPropagation(); // else a form around it is sent
    } else return;
    event.preventDefault();
  }

  private renderDay(day: Date, label: string) {
    const isOther = !isSameMonth(day, this.month);
    const isSelected = isoDay(day) === this.value;
    const isToday = isoDay(day) === isoDay(new Date());
    const isAllowed = day >= parseISO(this.min) && day <= parseISO(this.max) && !this.isDisabledDate(day);
    const isDisabled = !isAllowed || (!this.weekends && isWeekend(day));
    const choose = () => {
      this.value = isoDay(day);
      if (this.closeOnSelect) this.close();
    };
    return (
      <td
        role="gridcell"
        tabindex={isOther ? -1 : 0}
        class={classes(
          'day',
          isOther && 'other-month',
          isSelected && 'selected',
          isToday && 'today',
          isDisabled && 'disabled',
        )}
        aria-label={label}
        aria-selected={String(isSelected)}
        aria-current={isToday ? 'date' : undefined}
        onClick={isOther ? undefined : choose}
        onKeyDown={(event) => this.onDayKeyDown(event, day)}
      >
        {day.getDate()}
      </td>
    );
  }

  private renderMonthButton(side: 'left' | 'right', label: string, months: number) {
    return (
      <button type="button" aria-label={label} onClick={() => (this.month = addMonths(this.month, months))}>
        <nuvra-ui-icon name={`chevron_small_${side}`} scheme="darkgrey" aria-hidden="true" />
      </button>
    );
  }

  private renderCalendar() {
    const { month, words } = this;
    const long = new Intl.DateTimeFormat(words.locale, { day: 'numeric', month: 'long', year: 'numeric' });
    return (
      <div
        class={classes('calendar')}
        ref={(calendar) => standBeside(calendar, this.field.shadowRoot!.querySelector(`.${classes('field')}`))}
      >
        <header>
          {this.renderMonthButton('left', words.prevMonth, -1)}
          <span id="month" aria-live="polite">
            {getMonthName(month.getMonth(), words.locale)} {month.getFullYear()}
          </span>
          {this.renderMonthButton('right', words.nextMonth, 1)}
        </header>
        <table role="grid" aria-labelledby="month">
          <thead>
            <tr>
              {getWeekdayNames(words.locale).map(({ fullName, shortName }) => (
                <th scope="col" aria-label={fullName}>
                  {shortName}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>
            {weeksOf(month).map((week) => (
              <tr>{week.map((day) => this.renderDay(day, long.format(day)))}</tr>
            ))}
          </tbody>
        </table>
      </div>
    );
  }

  render() {
    const { isTouch } = this;
    return [
      <nuvra-ui-input
        id="date-input"
        ref={(field) => field && (this.field = field)}
        type={isTouch ? 'date' : 'text'}
        name={this.name}
        disabled={this.disabled}
        customRequiredMessage={this.customRequiredMessage}
        label={this.label}
        labelOutside={this.labelOutside}
        success={this.success}
        successMessage={this.successMessage}
        info={this.info}
        infoMessage={this.infoMessage}
        scheme={this.scheme}
        required={this.required}
        size={this.size}
        trailingIcon
        trailingIconName="calendar"
        focusStyle={this.isOpen}
        clearInputIcon={this.clearInputIcon}
        dateMask
        dateFormat={this.dateFormat}
        dateMin={this.min}
        dateMax={this.max}
        dateMaskAllowWeekends={this.weekends}
        encapsulated
        onValueChanged={() => this.takeFromField(true)}
        onValueChangedProgrammatically={() => this.takeFromField(false)}
        onInputFocus={() => (this.isOpen = true)}
        onInputBlur={this.onLeaveField}
        onIconClick={() => (this.isOpen = !this.isOpen)}
        onKeyDown={this.onFieldKeyDown}
      >
        {this.hasInfoIcon && <slot name="info-icon" />}
      </nuvra-ui-input>,
      this.isOpen && this.hasCalendar && this.renderCalendar(),
    ];
  }
}
