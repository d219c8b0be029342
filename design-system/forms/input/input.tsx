import { Component, Element, Event, type EventEmitter, Listen, Method, Prop, State, Watch, h } from '@stencil/core';
import { standBeside } from '../../foundations/beside';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { sendFormAround } from '../../foundations/dom';
import { KeyName, isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { input } from '../../foundations/schemes/input';
import { stripTags } from '../../foundations/strings';
import { Timer } from '../../foundations/timer';
import { isTouchDevice } from '../../foundations/viewport';
import { DateTexts } from '../date-texts';
import { FormComponent } from '../form-component';
import { currencies } from './currencies';
import type { Mask } from './mask';
import { ToolTexts, trailingIconLabel } from './trailing-icon-texts';

/**
 * A text field of one line or several, which can shape and complete what is typed.
 * @slot - an info icon
 */
@Component({ tag: 'nuvra-ui-input', styleUrl: 'input.css', shadow: { delegatesFocus: true } })
export class Input extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What `value` is called in a form. */
  @Prop() name = '';
  /** What was typed; a masked number has a decimal point, a date is "2024-12-24" or empty. */
  @Prop({ reflect: true, mutable: true }) value = '';
  /** What the field shows. */
  @Prop({ reflect: true, mutable: true }) formattedValue = '';
  /** text, password, date, number, tel or another type of the browser; hidden hides all. */
  @Prop({ reflect: true, mutable: true }) type = 'text';
  /** Several lines. */
  @Prop() textarea = false;
  /** Lines that show. */
  @Prop() rows?: number;
  /** Characters that fit into a line. */
  @Prop() cols?: number;
  /** normal or small. */
  @Prop() size = 'normal';
  /** The label, as markup. */
  @Prop() label?: string;
  /** The label stands above the field and not in it. */
  @Prop() labelOutside = false;
  /** Stands in an empty field. */
  @Prop({ mutable: true }) placeholder?: string;
  /** Must be filled. */
  @Prop() required?: boolean;
  /** Can't be changed now. */
  @Prop() disabled?: boolean;
  /** Can be read and copied only. */
  @Prop() readOnly = false;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when it must be filled; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;
  /** Shows `successMessage`. */
  @Prop() success = false;
  /** What went well. */
  @Prop() successMessage?: string;
  /** Shows `infoMessage`. */
  @Prop() info = false;
  /** What to know. */
  @Prop() infoMessage?: string;
  /** An icon of the set, for all three messages. */
  @Prop() messageIcon?: string;
  /** Shows a button at the end of the field. */
  @Prop() trailingIcon = false;
  /** The icon of that button. */
  @Prop() trailingIconName?: string;
  /** Offers to empty the field. */
  @Prop() clearInputIcon = false;
  /** Looks as if it had the focus. */
  @Prop() focusStyle = false;
  /** A control around it checks the value. */
  @Prop() encapsulated = false;
  /** Suggests terms while one types. */
  @Prop() autocomplete = false;
  /** The suggestions, in one text. */
  @Prop() autocompleteTerms?: string;
  /** What separates them. */
  @Prop() autocompleteSeperator = ',';
  /** How many characters it takes until they show. */
  @Prop() autocompleteStart = 3;
  /** What the browser may fill in by itself, such as "email". */
  @Prop() autocompleteKeyword?: string;
  /** Waits for suggestions. */
  @Prop({ mutable: true }) preloader = false;
  /** Takes dates; not where a finger chooses them. */
  @Prop() dateMask = false;
  /** How dates are written; without it as in the page's language. */
  @Prop({ mutable: true }) dateFormat?: any;
  /** The first day that the browser's own date field offers. */
  @Prop() dateMin?: string;
  /** The last one. */
  @Prop() dateMax?: string;
  /** For a date picker around it. */
  @Prop() dateMaskAllowWeekends = true;
  /** What may be typed: 0 is a digit, a is a letter. */
  @Prop() pattern = '';
  /** The smallest number; with it the value waits until the field is left. */
  @Prop() min?: string;
  /** The largest number. */
  @Prop() max?: string;
  /** Stands between thousands. */
  @Prop() thousandSeparator = '';
  /** Stands before decimals. */
  @Prop() radix = ',';
  /** How many decimals a number can have. */
  @Prop() scale = '2';
  /** Takes amounts, in the marks of this currency: EUR, USD … */
  @Prop() currency?: string;

  @State() passwordVisible = false;
  @State() results: string[] = [];
  /** Hides the suggestions. */
  @State() collapsed = true;

  /** The user has typed. */
  @Event({ composed: false }) valueChanged!: EventEmitter<string>;
  /** The value has changed in another way. */
  @Event({ composed: false }) valueChangedProgrammatically!: EventEmitter<string>;
  /** A suggestion was chosen. */
  @Event() autocompleteSelected!: EventEmitter<string>;
  @Event() inputFocus!: EventEmitter<FocusEvent>;
  @Event() inputBlur!: EventEmitter<FocusEvent>;
  /** The button at the end of the field was used. */
  @Event() iconClick!: EventEmitter<MouseEvent>;

  private field!: HTMLInputElement | HTMLTextAreaElement;
  private masks?: typeof import('./mask');
  private mask?: Mask;
  private typing = false;
  /** What was typed since the field was entered. */
  private pending?: string;
  private hasInfoIcon = false;
  /** The suggestions were there from the start, and the page looks up no others. */
  private hasAllTerms = false;
  private readonly waiting = new Timer();
  private readonly refusedComma = new Timer();

  componentWillLoad(): Promise<void> {
    const { dateFormat, localeDay, localeMonth, localeYear } = currentLocalization(this.host, DateTexts);
    this.dateFormat ||= dateFormat;
    // the browsers of phones show nothing in an empty date field
    if (this.type === 'date' && !this.placeholder && isTouchDevice())
      this.placeholder = new Date(2020, 11, 31)
        .toLocaleDateString()
        .replace('31', localeDay.repeat(2))
        .replace('12', localeMonth.repeat(2))
        .replace('2020', localeYear.repeat(4));
    followChildren(this, () => (this.hasInfoIcon = holds(this.host, 'nuvra-ui-info-icon, slot')));
    this.takeTerms();
    this.hasAllTerms = this.results.length > 0;
    return this.prepareMask();
  }

  override componentDidLoad(): void {
    super.componentDidLoad();
    this.applyMask();
    this.errorMessage = this.missing() ?? this.errorMessage;
    if (this.value) this.onValue();
  }

  /** Puts the focus into the field. */
  @Method()
  async focusInput(): Promise<void> {
    this.field.focus();
  }

  private maskKind(): 'pattern' | 'number' | 'date' | undefined {
    const { currency, max, min, pattern, thousandSeparator, type } = this;
    if (pattern && ['number', 'text', 'tel'].includes(type)) return 'pattern';
    if (min || max || thousandSeparator || currency) return 'number';
    return this.dateMask && !isTouchDevice() ? 'date' : undefined;
  }

  /** Most fields have no mask, and no need of its code. */
  private async prepareMask(): Promise<void> {
    if (!this.maskKind()) return;
    this.placeholder = this.currencyFormat?.currencySymbol ?? this.placeholder;
    this.type = 'text';
    this.masks ??= await import('./mask');
  }

  private get currencyFormat() {
    return currencies.find(({ name }) => name === this.currency);
  }

  /** A text that is not finished yet stays as it was typed. */
  private applyMask(isTyping = false): void {
    const { field, masks } = this;
    const { selectionStart: cursor, value: text } = field;
    const isUnread = this.isUnread();
    this.mask?.remove();
    const create = {
      pattern: () =>
        /^0+$/.test(this.pattern)
          ? new masks!.WholeNumberMask(field, {}, this.pattern.length)
          : new masks!.Mask(field, { mask: this.pattern }),
      number: () =>
        parseInt(this.scale) || this.thousandSeparator || this.currencyFormat
          ? new masks!.NumberMask(field, this, this.currencyFormat)
          : new masks!.WholeNumberMask(field, this),
      date: () => new masks!.DateMask(field, this.dateFormat, currentLocalization(this.host, DateTexts)),
    };
    const kind = this.maskKind();
    this.mask = kind && masks && create[kind]();
    if (isTyping || isUnread) this.mask?.resume(text, cursor ?? text.length);
    else this.show();
    if (!isUnread || !this.mask) return;
    this.take();
    if (this.host.shadowRoot!.activeElement !== field) this.commit();
  }

  /** What was typed waits for its mask, whose code has not come: only that knows which number or date it is. */
  private isUnread(): boolean {
    return !this.mask && this.pending !== undefined && this.maskKind() !== undefined;
  }

  @Watch('min')
  @Watch('max')
  async onBounds(): Promise<void> {
    if (!this.field) return;
    await this.prepareMask();
    this.applyMask(this.pending !== undefined);
  }

  @Watch('pattern')
  @Watch('thousandSeparator')
  @Watch('radix')
  @Watch('scale')
  @Watch('dateFormat')
  async onRules(): Promise<void> {
    if (!this.field) return;
    const { mask } = this;
    await this.prepareMask();
    // several wait for the same code: the first has heeded all, and a second would take the comma of "12," away
    if (this.mask === mask) this.applyMask();
  }

  @Watch('value')
  onValue(): void {
    if (!this.field) return;
    this.show();
    if (!this.encapsulated) void this.validate();
    if (!this.typing) this.valueChangedProgrammatically.emit(this.value);
    this.collapsed = !this.suggests();
    if (this.suggests() && !this.hasAllTerms) this.awaitTerms();
  }

  override fault(): string | undefined {
    return this.mask?.isNoDay ? currentLocalization(this.host, DateTexts).dateRangeErrorMessage : undefined;
  }

  protected override missing(): string | undefined {
    return this.fault() ?? super.missing();
  }

  /** The same terms may come once more, and nobody tells of it. */
  private awaitTerms(): void {
    this.preloader = true;
    this.waiting.start(3000, () => (this.preloader = false));
  }

  private show(): void {
    const { mask, value } = this;
    // what is being typed stands there already, and may not be finished
    if (!this.typing) {
      if (mask) mask.show(value);
      else if (!this.says(value)) this.rewrite(value);
    }
    this.formattedValue = mask ? mask.text : value;
  }

  /**
   * A page that writes back the number of "12.0" must not take the zero away before the 5 comes. What begins with a zero
   * is no number but a code, such as the postcode 01067.
   */
  private says(value: string): boolean {
    const { type, value: text } = this.field;
    if (type !== 'number' || !text || !value || /^0\d/.test(value)) return text === value;
    return Number(text) === Number(value);
  }

  /** The browser fills in a whole text, and no key: a mark in it need not begin decimals. */
  private readonly onInputCapture = ({ inputType }: InputEvent): void => {
    const { value } = this.field;
    if (!inputType) this.mask?.resume(value, value.length);
  };

  /** A browser that speaks English takes no comma in a number, and would join the digits around it. */
  private readonly onBeforeInput = (event: Event): void => {
    this.takeUndone(event);
    this.mask?.aim();
    if ((event as InputEvent).data === ',' && this.field.type === 'number')
      this.refusedComma.start(0, () => document.execCommand('insertText', false, '.'));
  };

  /** The page may put in order what is being typed: the cursor stays where it is, counted from the end. */
  private rewrite(value: string): void {
    const { field } = this;
    const { selectionStart: start, selectionEnd: end, value: before } = field;
    const moved = value.length - before.length;
    field.value = value;
    this.pending = undefined;
    // a number has no cursor to set, and setting one elsewhere would take the focus
    if (start !== null && end !== null && this.host.shadowRoot!.activeElement === field)
      field.setSelectionRange(Math.max(start + moved, 0), Math.max(end + moved, 0));
  }

  /** It listens around the field: there the mask has already done its work. */
  private readonly onInput = (event: Event): void => {
    const { data, inputType } = event as InputEvent;
    this.refusedComma.cancel();
    if (data === ',' && this.field.type === 'number' && this.field.validity.badInput) {
      // WebKit takes the comma, and then finds no number
      document.execCommand('delete');
      document.execCommand('insertText', false, '.');
      return;
    }
    if (inputType?.startsWith('delete')) this.mask?.trim();
    this.take();
  };

  /** What stands in the field now is what the user wants to say. */
  private take(): void {
    const typed = this.mask ? this.mask.value : this.maskKind() ? '' : this.field.value;
    this.typing = true;
    this.pending = typed;
    // a number below the minimum may only lack its last digits
    if (!this.mask || !this.min || this.maskKind() !== 'number') {
      this.value = typed;
      this.formattedValue = this.mask?.text ?? typed;
    }
    this.typing = false;
    // a wrong date has no value that would change
    if (!this.encapsulated && (this.invalid || this.fault())) void this.validate();
    this.valueChanged.emit(typed);
  }

  /** A mask undoes by itself, and no input event tells of it. */
  private takeUndone(event: Event): void {
    if (this.mask && event.defaultPrevented) this.take();
  }

  /** A mask leaves alone what a phone's keyboard is still putting together. */
  private readonly onCompositionEnd = (): void => {
    if (this.mask) this.take();
  };

  private readonly onFocus = (event: FocusEvent): void => {
    this.collapsed = !this.suggests();
    this.inputFocus.emit(event);
    if (this.maskKind() && !this.masks) void this.onRules(); // its code got lost, and may come now
  };

  private readonly onBlur = (event: FocusEvent): void => {
    this.inputBlur.emit(event);
    this.commit();
  };

  /** Nobody types any more: now a number counts that could have lacked its last digits. */
  private commit(): void {
    if (this.isUnread()) return;
    const { mask, pending } = this;
    this.pending = undefined;
    if (!mask || pending === undefined) return;
    mask.commit();
    this.value = mask.value;
    this.formattedValue = mask.text;
    if (this.min && pending && pending !== this.value) this.valueChangedProgrammatically.emit(this.value);
  }

  /** What was typed goes, also where it has not become a value yet. */
  private forget(): void {
    this.pending = undefined;
    if (!this.mask) this.field.value = ''; // a number field that holds "12-" says that it is empty
  }

  protected override reset(): void {
    this.forget();
    super.reset();
    this.show();
  }

  private readonly clear = (): void => {
    this.forget();
    if (this.value) this.value = '';
    else this.onValue(); // what was typed has not become a value yet
  };

  private readonly toggleEye = (): void => {
    this.passwordVisible = !this.passwordVisible;
    this.field.focus();
  };

  /** Long enough to complete. */
  private suggests(): boolean {
    return this.autocomplete && this.value.length >= this.autocompleteStart;
  }

  @Watch('autocompleteTerms')
  onTerms(): void {
    this.hasAllTerms = false;
    this.preloader = false;
    this.collapsed = false;
    this.takeTerms();
  }

  private takeTerms(): void {
    this.results = this.autocompleteTerms ? this.autocompleteTerms.split(this.autocompleteSeperator) : [];
  }

  @Watch('invalid')
  onInvalid(): void {
    if (this.invalid) this.preloader = false;
  }

  /** Meant so: a click into another input leaves the suggestions open. */
  @Listen('click', { target: 'document' })
  onClickAnywhere({ target }: MouseEvent): void {
    if ((target as HTMLElement).localName !== 'nuvra-ui-input' && !this.host.contains(target as Node))
      this.collapsed = true;
  }

  private choose(term: string): void {
    this.value = term;
    this.results = [];
    this.preloader = false;
    this.autocompleteSelected.emit(term);
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    this.takeUndone(event);
    this.refusedComma.finish();
    if (event.key === KeyName.ENTER && event.target === this.field && !this.textarea) {
      this.commit();
      sendFormAround(this.host);
    }
    if (!this.autocomplete || this.disabled) return;
    if (event.key === KeyName.DOWN) this.host.shadowRoot!.querySelector<HTMLElement>('.nuvraui-list > *')?.focus();
    else if (event.key === KeyName.ESCAPE && !this.collapsed) {
      this.field.focus(); // it would vanish with the list
      this.collapsed = true;
    } else return;
    event.preventDefault();
  };

  private onTermKeyDown(event: KeyboardEvent, term: string): void {
    const { nextElementSibling: next, previousElementSibling: previous } = event.currentTarget as HTMLElement;
    if (isActivation(event)) {
      this.choose(term);
      this.field.focus();
    } else if (event.key === KeyName.DOWN) (next as HTMLElement | null)?.focus();
    else if (event.key === KeyName.UP) (previous as HTMLElement | null)?.focus();
    else return;
    event.preventDefault();
    event.stopPropagation();
  }

  /** The keys that a phone shows. */
  private keys(): string | undefined {
    const kind = this.maskKind();
    if (kind === 'pattern') return /[a*]/.test(this.pattern) ? undefined : 'numeric';
    if (kind === 'date' || (kind && !parseInt(this.scale))) return 'numeric';
    return kind || this.type === 'number' ? 'decimal' : undefined;
  }

  private renderField(id: string) {
    const { autocompleteKeyword, disabled, passwordVisible, readOnly, required, type } = this;
    const common = {
      id,
      ref: (field?: HTMLElement) => field && (this.field = field as typeof this.field),
      // a blank tells the style sheet an empty field from a filled one
      placeholder: this.placeholder || ' ',
      required,
      disabled,
      readOnly,
      autocomplete: autocompleteKeyword || (this.autocomplete ? 'off' : undefined),
      inputMode: this.keys(),
      ...this.aria(),
      onFocus: this.onFocus,
      onBlur: this.onBlur,
    };
    if (this.textarea) return <textarea {...common} rows={this.rows} cols={this.cols} />;
    return <input {...common} type={passwordVisible ? 'text' : type} min={this.dateMin} max={this.dateMax} />;
  }

  private renderIcons() {
    const { disabled, passwordVisible, size, textarea, trailingIconName, type, value } = this;
    const words = currentLocalization(this.host, ToolTexts);
    const isEmptyDate = !value && !this.fault() && (type === 'date' || this.maskKind() === 'date');
    const keepFocus = (event: MouseEvent) => event.preventDefault();
    return [
      this.clearInputIcon && !disabled && !this.readOnly && !isEmptyDate && (
        <nuvra-ui-icon
          class={classes('tool')}
          role="button"
          name="close"
          ariaLabel={words.clear}
          onMouseDown={keepFocus}
          onClick={this.clear}
        />
      ),
      type === 'password' && (
        <nuvra-ui-icon
          class={classes('tool')}
          role="button"
          name={passwordVisible ? 'password_visible' : 'password_invisible'}
          ariaLabel={words.showPassword}
          aria-pressed={String(passwordVisible)}
          onMouseDown={keepFocus}
          onClick={this.toggleEye}
        />
      ),
      !textarea && this.preloader && (
        <div class={classes('preloader')}>
          <nuvra-ui-preloader-circle size="small" />
        </div>
      ),
      !textarea && this.hasInfoIcon && (
        <div class={classes('info-icon')}>
          <slot />
        </div>
      ),
      !textarea && this.trailingIcon && trailingIconName && (
        <button
          type="button"
          class={classes('trailing-icon')}
          aria-label={trailingIconLabel(this.host, trailingIconName)}
          tabindex={-1}
          disabled={disabled}
          onMouseDown={keepFocus}
          onClick={(event) => this.iconClick.emit(event)}
        >
          <nuvra-ui-icon
            class={classes('icon')}
            name={trailingIconName}
            aria-hidden="true"
            size={size === 'small' ? 'small' : 'normal'}
            noSpace={size === 'small'}
          />
        </button>
      ),
    ];
  }

  private renderSuggestions(background: string) {
    const { results, value } = this;
    if (this.textarea || !results.length || !this.suggests()) return undefined;
    return (
      <div
        class={classes('list')}
        style={{ color: `var(--${background}-font)` }}
        hidden={this.collapsed}
        ref={(list) => standBeside(list)}
      >
        {results.map((term) => (
          <div
            role="button"
            tabindex={0}
            onClick={() => this.choose(term)}
            onKeyDown={(event) => this.onTermKeyDown(event, term)}
          >
            {term.split(value).map((part, index) => [index > 0 && <b>{value}</b>, part])}
          </div>
        ))}
      </div>
    );
  }

  render() {
    const { optionsBackgroundColor } = writeScheme(this, input);
    const { disabled, invalid, label, labelOutside, messageIcon: icon, size, textarea, type } = this;
    const id = this.name || 'field';
    const isSecret = type === 'password' && !this.passwordVisible;
    const title = textarea || isSecret ? undefined : this.formattedValue;
    const states = classes(
      size,
      invalid && 'error',
      disabled && 'disabled',
      textarea && 'textarea',
      this.focusStyle && 'focus',
      (this.placeholder || type === 'date') && 'raised',
      type === 'date' && isTouchDevice() && 'chosen-by-finger',
    );
    return [
      label && labelOutside && <label class={states} htmlFor={id} innerHTML={clean(label)} />,
      <div
        class={`${classes('field')} ${states}`}
        title={title}
        onBeforeInput={this.onBeforeInput}
        onInput={this.onInput}
        onInputCapture={this.onInputCapture}
        onCompositionend={this.onCompositionEnd}
        onKeyDown={this.onKeyDown}
      >
        {this.renderField(id)}
        {type === 'date' && !this.value && this.placeholder && <div class={classes('date')}>{this.placeholder}</div>}
        {label && !labelOutside && <label htmlFor={id} innerHTML={clean(label)} />}
        <div class={classes('icons')}>{this.renderIcons()}</div>
        {this.renderSuggestions(optionsBackgroundColor)}
        <fieldset aria-hidden="true">{label && !labelOutside && <legend>{stripTags(label)}</legend>}</fieldset>
      </div>,
      this.success && <nuvra-ui-form-message type="success" message={this.successMessage} icon={icon} />,
      invalid && <nuvra-ui-form-message id="error" type="error" message={this.errorMessage} icon={icon} />,
      this.info && <nuvra-ui-form-message type="info" message={this.infoMessage} icon={icon} />,
    ];
  }
}
