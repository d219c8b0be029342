import { format, formatISO, isValid, parse, parseISO } from 'date-fns';
import IMask, {
  type AppendFlags,
  type FactoryArg,
  type InputMask,
  type Masked,
  MaskedDate,
  type MaskedRange,
} from 'imask';
import type { DateTexts } from '../date-texts';
import type { CurrencyFormat } from './currencies';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Lets a field take only what fits, and shows it in its form. */
export class Mask {
  protected readonly engine: InputMask<any>;

  constructor(
    protected readonly field: Field,
    options: FactoryArg,
  ) {
    this.engine = IMask(field, options);
  }

  /** What was typed, without what only makes it readable. */
  get value(): string {
    return this.engine.unmaskedValue;
  }

  /** What the field shows. */
  get text(): string {
    return this.field.value;
  }

  /** In the field stands a whole date that no calendar has. */
  get isNoDay(): boolean {
    return false;
  }

  show(value: string): void {
    this.engine.value = value;
  }

  /** The text is about to change: behind what only makes it readable a key would be lost. */
  aim(): void {
    if (this.field.value !== this.engine.displayValue) return; // a phone's keyboard is still putting a text together
    if (this.engine.cursorPos === this.engine.displayValue.length) this.engine.alignCursorFriendly();
    this.engine._saveSelection(); // it heeds keys only, and a menu cuts too
  }

  /** Something was taken away: what was filled in for it goes too. */
  trim(): void {}

  /** Takes over what is being typed, without putting it in order. */
  resume(text: string, cursor: number): void {
    this.engine.masked.reset();
    this.engine.masked.append(text, { input: true, raw: true });
    const behind = text.length - cursor; // before it a mark may have come between thousands
    this.engine.updateControl(this.engine.masked.displayValue.length - behind);
  }

  /** Puts in order what was typed, when nobody types any more. */
  commit(): void {
    this.engine.masked.doCommit();
    this.engine.updateControl();
  }

  remove(): void {
    this.engine.destroy();
  }
}

interface NumberRules {
  min?: string;
  max?: string;
  thousandSeparator?: string;
  radix?: string;
  scale?: string;
}

/** "12.100" as "12100", "1.234,50" as "1234,50": no mark stays but the one before the decimals. */
function withoutThousands(text: string, radix: string): string {
  const [, mark, more] = /^\D*(?!0+\D)\d{1,3}([.,])\d{3}(\1\d{3})*\D*$/.exec(text) ?? [];
  const isWhole = mark && (mark !== radix || more);
  return text.replace(isWhole ? /[.,]/g : /[.,](?=.*[.,])/g, '');
}

/** While one types, both marks of a keypad begin the decimals. */
const decimalMarks = (radix: string) => ({
  radix,
  mapToRadix: ['.', ','],
  prepare: (text: string, _masked: unknown, { input }: AppendFlags = {}) =>
    input ? withoutThousands(text, radix) : text,
});

const placesOf = (scale: string | undefined) => parseInt(scale ?? '2') || 0;

/** Where there are none, the mark still ends the number: what follows it must not become a part of it. */
function decimals(scale: string | undefined, radix: string) {
  const places = placesOf(scale);
  const isWhole = (text: string) => !text.slice(0, -1).includes(radix);
  return places ? { scale: places } : { scale: 1, normalizeZeros: true, validate: isWhole };
}

const radixOf = ({ radix, thousandSeparator }: NumberRules) =>
  radix && radix !== thousandSeparator ? radix : thousandSeparator === ',' ? '.' : ',';

/** Fractions are dropped, and 0 is no bound. */
const boundsOf = ({ min, max }: NumberRules) => [min, max].map((bound) => parseInt(bound ?? '') || undefined);

function numberOptions(rules: NumberRules) {
  const { thousandSeparator, scale } = rules;
  const radix = radixOf(rules);
  const [min, max] = boundsOf(rules);
  return {
    mask: Number,
    thousandsSeparator: thousandSeparator ?? '',
    ...decimalMarks(radix),
    ...decimals(scale, radix),
    ...(min && { min }),
    ...(max && { max }),
  };
}

/** An empty field stays empty; the first digit brings the currency with it. */
function currencyOptions(currency: CurrencyFormat, scale?: string) {
  const { currencyFormat, currencyRadix, currencySymbol, thousandSeparator } = currency;
  const { prepare: prepareNumber, ...marks } = decimalMarks(currencyRadix);
  // a pasted amount may bring its currency and blanks, which would end the number
  const prepare = (text: string, masked: unknown, flags?: AppendFlags) =>
    prepareNumber(text.replace(currencySymbol, '').replace(/[^\d.,-]/g, ''), masked, flags);
  const num = {
    mask: Number,
    thousandsSeparator: thousandSeparator,
    normalizeZeros: false,
    ...marks,
    ...decimals(scale, currencyRadix),
  };
  return { prepare, mask: [{ mask: '' }, { mask: currencyFormat, lazy: false, blocks: { num } }] };
}

/** "1234.5", and not "1.234,5" as people write it. */
const isProgramNumber = (text: string) => /^-?\d*\.?\d*$/.test(text);

/** A number; its value is written as programs do, "1234.5". */
export class NumberMask extends Mask {
  private readonly radix: string;

  constructor(field: Field, rules: NumberRules, currency?: CurrencyFormat) {
    super(field, currency ? currencyOptions(currency, rules.scale) : numberOptions(rules));
    this.radix = currency?.currencyRadix ?? radixOf(rules);
  }

  override show(value: string): void {
    if (isProgramNumber(value)) this.engine.unmaskedValue = value;
    else super.show(value);
  }

  /** An amount keeps its zeros as they were typed, but no mark that has no digit beside it. */
  override commit(): void {
    super.commit();
    if (!new RegExp(`\\B\\${this.radix}|\\${this.radix}\\B`).test(this.text)) return;
    this.engine.masked.unmaskedValue = this.value;
    this.engine.updateControl();
  }
}

/** A whole number without separators: its text stands as it was typed until the field is left. */
export class WholeNumberMask extends Mask {
  /** With `digits` it has so many places, and keeps its leading zeros. */
  constructor(
    field: Field,
    private readonly rules: NumberRules,
    private readonly digits?: number,
  ) {
    super(field, { mask: digits ? new RegExp(`^([.,]*\\d){0,${digits}}[.,]*$`) : /^-?[\d.,]*$/ });
  }

  /** "12.100" is 12100, "30,5" is 30. */
  private read(text: string): string {
    const [number = ''] = /^-?\d+/.exec(withoutThousands(text, radixOf(this.rules))) ?? [];
    return this.digits ? number : number.replace(/^(-?)0+(?=\d)/, '$1');
  }

  override get value(): string {
    return this.read(this.text);
  }

  override show(value: string): void {
    super.show(isProgramNumber(value) ? value.split('.')[0]! : this.read(value));
  }

  override commit(): void {
    const { value } = this;
    const [min = -Infinity, max = Infinity] = boundsOf(this.rules);
    const isWithin = !value || this.digits || (Number(value) >= min && Number(value) <= max);
    this.show(isWithin ? value : String(Number(value) < min ? min : max));
  }
}

class DateWithGaps extends MaskedDate {
  /** The value tells whether there is such a day. A digit refused here would leave the one that it was typed over. */
  override doValidate(): boolean {
    return true;
  }

  /** The engine undoes by it, and the digits alone would not tell which of them are missing. */
  override get unmaskedValue(): string {
    return this.displayValue;
  }

  override set unmaskedValue(text: string) {
    this.resolve('');
    for (const name of ['dd', 'MM', 'yyyy']) {
      const start = this.mask.replaceAll('`', '').indexOf(name);
      const block = this.maskedBlock(name) as MaskedRange | undefined; // a page's own format may lack one
      if (block) block.value = text.slice(start, start + name.length).replace(/\D/g, '');
    }
  }
}

const firstDay = new Date(1900, 0, 1);

/** A date; its value is "2024-12-24", or nothing while a digit is missing or there is no such day. */
export class DateMask extends Mask {
  constructor(field: Field, ownFormat: string | undefined, texts: typeof DateTexts.en) {
    const { localeDay, localeMonth, localeYear } = texts;
    const pattern = ownFormat || texts.dateFormat;
    const separator = /\W/.exec(pattern)?.[0] ?? '';
    const block = (to: number, placeholderChar: string) => ({ mask: IMask.MaskedRange, from: 0, to, placeholderChar });
    const options = {
      pattern: pattern.replace(/\W+/g, '$&`'), // a missing digit draws none from the block behind it
      lazy: false,
      overwrite: true,
      autofix: 'pad' as const, // a separator ends a day or month of one digit
      // "2024-12-24" would become the 20th of a month in 2412 or so
      prepare: (text: string) => {
        const date = parseISO(text);
        return /^\d{4}-/.test(text) && isValid(date) ? format(date, pattern) : text;
      },
      prepareChar: (typed: string, masked: Masked) => {
        if (!/[.,/ -]/.test(typed)) return typed;
        if (!/\d$/.test(masked.value)) return ''; // it ends a number, and makes none of nothing
        const year = (masked as MaskedDate).maskedBlock('yyyy');
        if (year?.value) year.pad(); // it ends a year too: that of "12.25.2024" does not begin with the 5
        return pattern.includes(typed) ? typed : separator;
      },
      // what goes beyond them is put right: a 4 is no first digit of a day, but a 35 must stay wrong
      blocks: { dd: block(39, localeDay), MM: block(19, localeMonth), yyyy: block(9999, localeYear) },
      format: (date: Date | null) => (date && isValid(date) ? format(date, pattern) : ''),
      parse: (text: string) => parse(text, pattern, new Date()),
    };
    super(field, new DateWithGaps(options));
  }

  override trim(): void {
    const { cursorPos, history, masked } = this.engine;
    const zeros = ['dd', 'MM'].map((name) => masked.maskedBlock(name)).filter((block) => block?.unmaskedValue === '0');
    if (!zeros.length) return;
    for (const block of zeros) block.value = '';
    history.undo(); // the zero and its digit come back in one step
    this.engine.updateControl(cursorPos);
    this.engine.alignCursor();
  }

  override get value(): string {
    const date: Date | null = this.engine.typedValue;
    return date && date >= firstDay ? formatISO(date, { representation: 'date' }) : '';
  }

  override get text(): string {
    return this.value && super.text;
  }

  override get isNoDay(): boolean {
    return this.engine.masked.isComplete && !this.value;
  }

  override show(value: string): void {
    const date = parseISO(value);
    if (isValid(date)) this.engine.typedValue = date;
    else if (!value) this.engine.unmaskedValue = '';
  }
}
