import { Component, Element, Event, type EventEmitter, Listen, Prop, State, Watch, h } from '@stencil/core';
import { standBeside } from '../../foundations/beside';
import { areSame, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { elementsByTag } from '../../foundations/dom';
import { KeyName } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { dropdown } from '../../foundations/schemes/dropdown';
import { piecesOf, stripTags } from '../../foundations/strings';
import { Timer } from '../../foundations/timer';
import { isTouchDevice } from '../../foundations/viewport';
import { FormComponent } from '../form-component';
import { DropdownTexts } from './dropdown-texts';

type Option = HTMLNuvraUiDropdownOptionElement;

const valuesOf = (options: Option[]): string => options.map(({ value }) => value).join(', ');

/** A page may write "b,a" for "a, b". */
const nameTheSame = (value?: string, other?: string): boolean =>
  String(piecesOf(value).toSorted()) === String(piecesOf(other).toSorted());

/**
 * One choice of a list, or several. On a phone the browser's own list offers a single choice.
 * @slot - the options
 * @slot info-icon - help beside the choice
 */
@Component({ tag: 'nuvra-ui-dropdown', styleUrl: 'dropdown.css', shadow: { delegatesFocus: true } })
export class Dropdown extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** The value of the chosen option; of several, all of them: "a, b". */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** The label of the chosen option; of several, all of them: "A; B". */
  @Prop({ reflect: true, mutable: true }) formattedValue = '';
  /** The value to begin with. */
  @Prop() selected?: string;
  /** Several can be chosen. */
  @Prop() multiselect = false;
  /** What `value` is called in a form. */
  @Prop() name?: string;
  /** normal or small. */
  @Prop() size = 'normal';
  /** The height of the open list. */
  @Prop() height?: string;
  /** The label, as markup. */
  @Prop() label?: string;
  /** The label stands above the field and not in it. */
  @Prop() labelOutside = false;
  /** An option must be chosen. */
  @Prop() required?: boolean;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when an option must be chosen; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;
  /** Shows `infoMessage`. */
  @Prop() info = false;
  /** What to know. */
  @Prop() infoMessage?: string;

  /** The list is closed. */
  @State() collapsed = true;
  @State() options: Option[] = [];

  /** Another value, by the user or by the page. */
  @Event() valueChanged!: EventEmitter<string>;
  @Event() inputFocus!: EventEmitter<FocusEvent>;
  @Event() inputBlur!: EventEmitter<FocusEvent>;

  protected override readonly localization = DropdownTexts;
  private hasInfoIcon = false;
  /** Where the user answers. */
  private answer!: HTMLElement;
  /** The chosen option, if only one can be. */
  private chosen?: Option;
  /** The option that the keys are at. */
  private focused?: Option;
  private typed = '';
  private readonly forgetTyped = new Timer();

  componentWillLoad(): void {
    this.takeOptions();
    new MutationObserver((changes) => {
      if (changes.some(({ type }) => type === 'childList')) return this.takeOptions();
      const changed = changes.filter(({ target }) => target !== this.host).map(({ attributeName }) => attributeName);
      if (this.multiselect && changed.includes('selected')) this.takeSelection();
      if (changed.includes('label') || changed.includes('value')) this.takeOptions();
    }).observe(this.host, { childList: true, subtree: true, attributeFilter: ['selected', 'label', 'value'] });
  }

  override componentDidRender(): void {
    super.componentDidRender();
    const { answer, chosen, value } = this;
    // not by the options' own marks: what was drawn last says nothing about what a finger has chosen since
    if (answer instanceof HTMLSelectElement)
      answer.selectedIndex = chosen && chosen.value === value ? this.options.indexOf(chosen) + 1 : 0;
  }

  /** Options may come later than the value, and their labels later still. */
  private takeOptions(): void {
    if (this.multiselect) this.takeSelection(); // a click may not have been drawn yet
    this.hasInfoIcon = holds(this.host, '[slot="info-icon"]');
    const options = elementsByTag(this.host, 'nuvra-ui-dropdown-option');
    // all of them may have gone to come anew
    const isGone = options.length > 0 && this.options.some((option) => option.selected && !options.includes(option));
    this.options = options;
    if (this.multiselect) for (const option of options) option.multiselect = true;
    else if (isGone && !options.some(({ value }) => value === this.value)) {
      this.value = '';
      this.forget();
    } else if (this.selected && !this.value && !this.chosen) this.value = this.selected;
    if (this.value || this.chosen) this.applyValue();
    if (this.multiselect) this.takeSelection(isGone);
  }

  private applyValue(): void {
    const { named } = this;
    if (this.multiselect) for (const option of named) option.selected = true;
    else if (typeof this.value !== 'string') this.forget();
    else if (named[0]) this.choose(named.find((option) => option === this.chosen) ?? named[0]);
    else if (!this.value) this.forget();
  }

  private choose(chosen: Option): void {
    this.chosen = chosen;
    for (const option of this.options) option.selected = option === chosen;
    this.focusOption(chosen);
    this.formattedValue = chosen.label ?? '';
    this.value = chosen.value;
    void this.validate();
  }

  /** Of several. */
  private get selection(): Option[] {
    return this.options.filter(({ selected }) => selected);
  }

  /** The options that the value names. */
  private get named(): Option[] {
    const { multiselect, options, selection, value } = this;
    if (multiselect && nameTheSame(value, valuesOf(selection))) return selection; // one of them may hold a comma
    const values = multiselect ? piecesOf(value) : [value];
    return options.filter((option) => values.includes(option.value));
  }

  /** What is chosen counts, unless the value says it already in the page's own way. */
  private takeSelection(isGone = false): void {
    const { named, options, selection } = this;
    if (!options.length) return; // they may come anew
    this.formattedValue = selection.map(({ label }) => label).join('; ');
    const isSaid = !isGone && areSame(named, selection);
    if (!isSaid) this.value = valuesOf(selection);
    if (!isSaid || selection.length > 0) void this.validate();
  }

  @Watch('value')
  onValue(value?: string, before?: string): void {
    if (this.multiselect && nameTheSame(value, before)) return;
    this.valueChanged.emit(String(value ?? ''));
    if (!this.multiselect) return this.applyValue();
    const { named } = this;
    for (const option of this.options) option.selected = named.includes(option);
    this.takeSelection();
  }

  override answered(): string | undefined {
    return this.multiselect && this.options.length > 0 ? valuesOf(this.named) : this.value;
  }

  protected override reset(): void {
    super.reset();
    if (!this.value) this.forget();
  }

  private forget(): void {
    this.chosen = undefined;
    this.clear();
    this.formattedValue = '';
  }

  /** The option that the keys choose next. */
  private focusOption(option: Option): void {
    for (const other of this.options) other.hasFocus = other === option;
    this.focused = option;
    if (!this.answer) return;
    Object.assign(this.answer, { ariaActiveDescendantElement: option }); // an id would not reach out of the shadow tree
    option.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  }

  private open(): void {
    if (this.chosen) this.focusOption(this.chosen);
    this.collapsed = false;
  }

  private readonly onClick = (event: MouseEvent): void => {
    const path = event.composedPath();
    if (this.disabled || path.some((node) => (node as HTMLElement).slot === 'info-icon')) return;
    const option = this.options.find((candidate) => path.includes(candidate));
    if (option && this.multiselect) {
      option.selected = !option.selected;
      return;
    }
    if (option) this.choose(option);
    this.collapsed = !this.collapsed;
  };

  @Listen('infoIconClick')
  close(): void {
    this.collapsed = true;
  }

  @Listen('click', { target: 'document' })
  onClickAnywhere(event: MouseEvent): void {
    if (!event.composedPath().includes(this.host)) this.close();
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const { focused, options } = this;
    const { key } = event;
    if (this.disabled) return;
    if (key === KeyName.TAB) this.close();
    else if (key === KeyName.ESCAPE && !this.collapsed) {
      event.stopPropagation(); // a dialog around it stays
      event.preventDefault();
      this.close();
    } else if (key === KeyName.SPACE || key === KeyName.DOWN || key === KeyName.UP) {
      event.preventDefault();
      if (this.collapsed) this.open();
      else if (key !== KeyName.SPACE) {
        const next = focused ? options.indexOf(focused) + (key === KeyName.DOWN ? 1 : -1) : 0;
        if (options[next]) this.focusOption(options[next]);
      } else if (focused && this.multiselect) focused.selected = !focused.selected;
      else {
        if (focused) this.choose(focused);
        this.close();
      }
    } else if (!this.collapsed && key.length === 1) this.search(key);
  };

  /** Goes to the first option that begins with what was typed within half a second. */
  private search(key: string): void {
    this.forgetTyped.start(500, () => (this.typed = ''));
    this.typed += key.toLowerCase();
    const found = this.options.find(({ label }) => label?.toLowerCase().startsWith(this.typed));
    if (found) this.focusOption(found);
  }

  private readonly clear = (): void => {
    for (const option of this.options) option.selected = false;
  };

  /** What both kinds of answer have in common. */
  private answerProps() {
    return {
      ref: (answer?: HTMLElement) => (this.answer = answer!),
      'aria-labelledby': this.label ? 'label' : undefined,
      ...this.aria(),
      onFocus: (event: FocusEvent) => this.inputFocus.emit(event),
      onBlur: (event: FocusEvent) => this.inputBlur.emit(event),
    };
  }

  /** The browser's own list, unseen over the field. */
  private renderNative() {
    const { disabled, label, name, options } = this;
    return [
      <div class={classes('chosen')}>{this.formattedValue}</div>,
      <select
        {...this.answerProps()}
        name={name}
        disabled={disabled}
        onChange={(event) => this.choose(options[(event.target as HTMLSelectElement).selectedIndex - 1]!)}
      >
        {/* without it the browser takes the first option for chosen */}
        <option value="" disabled hidden={!label}>
          {label && stripTags(label)}
        </option>
        {options.map((option) => (
          <option value={option.value} disabled={option.disabled}>
            {option.label}
          </option>
        ))}
      </select>,
    ];
  }

  private renderAnswer() {
    return (
      <div
        {...this.answerProps()}
        class={classes('chosen')}
        role="combobox"
        tabindex={this.disabled ? -1 : 0}
        aria-disabled={String(Boolean(this.disabled))}
        aria-expanded={String(!this.collapsed)}
        aria-controls="list"
      >
        {this.multiselect
          ? this.selection.length > 0 && `${this.selection.length} ${this.words.selected}`
          : this.formattedValue}
      </div>
    );
  }

  private get words() {
    return currentLocalization(this.host, DropdownTexts);
  }

  private renderPill() {
    return (
      <div class={classes('pill')}>
        {this.selection.length}
        <button
          type="button"
          aria-label={this.words.clear}
          disabled={this.disabled}
          onClick={this.clear}
          onKeyDown={(event) => event.key === KeyName.SPACE && this.clear()}
        >
          <nuvra-ui-icon name="close" size="tiny" aria-hidden="true" />
        </button>
      </div>
    );
  }

  render() {
    writeScheme(this, dropdown);
    const { collapsed, disabled, invalid, label, labelOutside, size } = this;
    const native = isTouchDevice() && !this.multiselect;
    const listeners = native ? {} : { onClick: this.onClick, onKeyDown: this.onKeyDown };
    const states = classes(
      size,
      invalid && 'error',
      disabled && 'disabled',
      !collapsed && 'open focus',
      this.formattedValue && 'raised',
    );
    const title = label && <label id="label" class={labelOutside ? states : undefined} innerHTML={clean(label)} />;
    return [
      labelOutside && title,
      <div class={`${classes('field')} ${states}`} {...listeners}>
        {native ? this.renderNative() : this.renderAnswer()}
        {!labelOutside && title}
        <div class={classes('icons')}>
          {this.multiselect && this.selection.length > 0 && this.renderPill()}
          {this.hasInfoIcon && (
            <div class={classes('info-icon')}>
              <slot name="info-icon" />
            </div>
          )}
          <div class={classes('trailing-icon')}>
            <nuvra-ui-icon
              class={classes('icon')}
              name="chevron_small_down"
              noSpace={size !== 'normal'}
              aria-hidden="true"
            />
          </div>
        </div>
        {!native && (
          <div
            id="list"
            role="listbox"
            class={classes('list')}
            tabindex={-1} // where it scrolls, Tab would stop at it on its way out
            style={{ height: this.height }}
            hidden={collapsed}
            ref={(list) => standBeside(list)}
            // the field has the focus; to take it again would scroll there, away from under the pointer
            onMouseDown={(event) => event.preventDefault()}
          >
            <slot />
          </div>
        )}
        <fieldset aria-hidden="true">{label && !labelOutside && <legend>{stripTags(label)}</legend>}</fieldset>
      </div>,
      this.errorLine(),
      this.info && <nuvra-ui-form-message type="info" message={this.infoMessage} />,
    ];
  }
}
