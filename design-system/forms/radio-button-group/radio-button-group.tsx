import { Component, Element, Event, type EventEmitter, Host, Prop, State, Watch, h } from '@stencil/core';
import { holds } from '../../foundations/children';
import { elementsByTag } from '../../foundations/dom';
import { writeScheme } from '../../foundations/scheme';
import { radioButton } from '../../foundations/schemes/radio-button';
import { randomId } from '../../foundations/strings';
import { ChoiceGroup } from '../choice-group';
import { FormComponent } from '../form-component';

type Radio = HTMLNuvraUiRadioButtonElement;

/**
 * One choice of several.
 * @slot - the radio buttons
 * @slot group-info-icon - help beside the title
 */
@Component({ tag: 'nuvra-ui-radio-button-group', styleUrl: '../choice-group.css', shadow: true })
export class RadioButtonGroup extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** The value of the chosen radio button, or an empty text. */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** The label of the chosen radio button. */
  @Prop({ reflect: true, mutable: true }) formattedValue = '';
  /** The title. */
  @Prop() label = '';
  /** How the title looks: h3, h4, h5, abstract, copy or copy-small. */
  @Prop() groupLabelFormat?: string;
  /** The size of the radio buttons: normal or small. */
  @Prop() size = 'normal';
  /** What `value` is called in a form, and the name of the radio buttons. */
  @Prop({ mutable: true }) name?: string;
  /** Side by side. */
  @Prop() horizontalAlignment = false;
  /** One must be chosen. */
  @Prop() required = false;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid?: boolean;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when one must be chosen; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;

  @State() hasInfoIcon = false;

  /** Another choice, by the user or by the page; the first one is not told. */
  @Event() valueChanged!: EventEmitter<string>;

  /** What is chosen from the start is not told. */
  private isStarting = false;
  /** All radio buttons in the group, as they were last. */
  private known: Radio[] = [];
  /** The page has named none of them. */
  private givesName = false;

  componentWillLoad(): void {
    this.name ||= randomId();
    this.takeRadios();
    new MutationObserver((changes) => {
      if (changes.some(({ type }) => type === 'childList')) this.takeRadios();
      // what a radio button draws comes as its children
      for (const { target, type } of changes)
        if (type === 'attributes' && this.radios.includes(target as Radio)) this.onRadio(target as Radio);
    }).observe(this.host, { childList: true, subtree: true, attributeFilter: ['checked'] });
  }

  override componentWillRender(): void {
    super.componentWillRender();
    this.guide();
  }

  private guide(): void {
    const { size } = this;
    const [disabled, invalid] = [Boolean(this.disabled), Boolean(this.invalid)];
    for (const radio of this.radios) Object.assign(radio, { disabled, invalid }, size && { size });
  }

  /** They may come later than the group, and go again. */
  private takeRadios(): void {
    this.hasInfoIcon = holds(this.host, '[slot="group-info-icon"]');
    const { known } = this;
    const all = (this.known = elementsByTag(this.host, 'nuvra-ui-radio-button'));
    if (known.length === all.length && known.every((radio, index) => radio === all[index])) return;
    this.givesName ||= all.length > 0 && !this.radios.length;
    // not as an attribute: it would go into a copy, whose group has a name of its own
    if (this.givesName) for (const radio of this.radiosNamed('')) radio.name = this.name;
    this.guide();
    const { radios } = this;
    const isGone = known.some((radio) => radio.checked && !all.includes(radio));
    // all of them may have gone to come anew
    if (isGone && radios.length && !radios.some(({ value }) => value === this.value)) {
      this.value = '';
      return;
    }
    this.isStarting = true;
    const first = radios.find((radio) => radio.initiallyChecked || radio.checked);
    if (this.value) this.onValue();
    else if (first) this.firstValue = this.value = first.value;
    this.isStarting = false;
  }

  private radiosNamed(name: string): Radio[] {
    return elementsByTag(this.host, 'nuvra-ui-radio-button').filter((radio) => (radio.name ?? '') === name);
  }

  private get radios(): Radio[] {
    return this.radiosNamed(this.name!);
  }

  /** A quick second choice comes before the first has reached the attributes. */
  private readonly onChange = ({ target }: Event): void => {
    const radio = (target as Element).closest<Radio>('nuvra-ui-radio-button');
    if (radio && this.radios.includes(radio)) this.onRadio(radio);
  };

  /** A radio button was checked or no longer is, by the user or by the page. */
  private onRadio(radio: Radio): void {
    const { radios } = this;
    if (radio.checked) {
      for (const other of radios) other.checked = other === radio;
      this.value = radio.value;
    } else if (this.value && !radios.some(({ checked }) => checked)) this.value = '';
  }

  @Watch('value')
  onValue(): void {
    const { radios, value } = this;
    for (const radio of radios) radio.checked = radio.value === value;
    if (!this.isStarting) this.valueChanged.emit(value ?? '');
    this.formattedValue = radios.find(({ checked }) => checked)?.label ?? '';
    void this.validate();
  }

  /** The browser's own radios stand in the form, and tell it. */
  protected override sendsValue(): boolean {
    return false;
  }

  protected override reset(): void {
    super.reset();
    // the form has just cleared the browser's own radios
    const input = this.radios.find(({ checked }) => checked)?.querySelector('input');
    if (input) input.checked = true;
  }

  protected override answerPlace(): HTMLElement | undefined {
    return this.host.querySelector('input') ?? undefined;
  }

  render() {
    writeScheme(this, radioButton);
    const { invalid, label, required } = this;
    return (
      <Host
        role="radiogroup"
        aria-label={label || undefined}
        aria-required={String(Boolean(required))}
        aria-invalid={String(Boolean(invalid))}
        aria-description={invalid ? this.errorMessage : undefined}
        onChange={this.onChange}
      >
        <ChoiceGroup group={this} hasInfoIcon={this.hasInfoIcon} />
        {this.errorLine()}
      </Host>
    );
  }
}
