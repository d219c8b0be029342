import { format, formatISO, isValid, parse, parseISO } from 'date-fns';
import IMask, { type AppendFlags, type FactoryArg, type InputMask } from 'imask';
import type { DateTexts } from '../date-texts';
import type { CurrencyFormat } from './currencies';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Lets a field take only what fits, and shows it in its form. */
export class Mask {
  protected readonly engine: InputMask<any>;

  constructor(field: Field, options: FactoryArg) {
    this.engine = IMask(field, options);
  }

  /** What was typed, without what only makes it readable. */
  get value(): string {
    return this.engine.unmaskedValue;
  }

  /** What the field shows. */
  get text(): string {
    return this.engine.displayValue;
  }

  show(value: string): void {
    this.engine.value = value;
  }

  /** A key is about to reach the field: behind what only makes its text readable it would be lost. */
  aim(): void {
    if (this.engine.cursorPos === this.engine.displayValue.length) this.engine.alignCursorFriendly();
  }

  /** A key was pressed, and has reached the field; `null` is one that writes nothing. */
  heed(_key: string | null): void {}

  /** Takes over what is being typed, without putting it in order. */
  resume(text: string, cursor: number): void {
    this.engine.masked.reset();
    this.engine.masked.append(text, { input: true });
    this.engine.updateControl(cursor);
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
  /** How many digits there can be; leading zeros count, and stay. */
  digits?: number;
}

/** "1.234" and "1,234,567" as "1234" and "1234567"; any other text as it is. */
function joinThousands(text: string, radix: string): string {
  const [, mark, more] = /^\D*[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*\D*$/.exec(text) ?? [];
  return mark && (mark !== radix || more) ? text.replaceAll(mark, '') : text;
}

/** Both marks of a keypad begin the decimals; of a pasted "1.234,50" only the last one does. */
const decimalMarks = (radix: string) => ({
  radix,
  mapToRadix: ['.', ','],
  prepare: (text: string, _masked: unknown, { input }: AppendFlags = {}) =>
    (input ? joinThousands(text, radix) : text).replace(/[.,](?=.*[.,])/g, ''),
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

function numberOptions(rules: NumberRules) {
  const { min, max, thousandSeparator, scale, digits } = rules;
  const radix = radixOf(rules);
  if (digits) return { mask: new RegExp(`^\\d{0,${digits}}[.,]?$`), prepare: decimalMarks(radix).prepare };
  const [from, to] = [parseInt(min ?? ''), parseInt(max ?? '')];
  return {
    mask: Number,
    thousandsSeparator: thousandSeparator ?? '',
    ...decimalMarks(radix),
    ...decimals(scale, radix),
    ...(from && { min: from }),
    ...(to && { max: to }),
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

/** A number; its value is written as programs do, "1234.5". */
export class NumberMask extends Mask {
  private readonly radix: string;
  private readonly places: number;
  private typed = '';

  constructor(field: Field, rules: NumberRules, currency?: CurrencyFormat) {
    super(field, currency ? currencyOptions(currency, rules.scale) : numberOptions(rules));
    this.radix = currency?.currencyRadix ?? radixOf(rules);
    this.places = placesOf(rules.scale);
  }

  /** Key by key, only the last digit of "1.234" tells that its dot begins no decimals. */
  override heed(key: string | null): void {
    const isAtEnd = !/\d/.test(this.engine.displayValue.slice(this.engine.cursorPos));
    this.typed = key && isAtEnd ? this.typed + key : '';
    const joined = joinThousands(this.typed, this.radix);
    if (joined === this.typed || !/\d$/.test(this.typed) || this.places > 2) return;
    this.engine.unmaskedValue = joined;
    this.engine.updateCursor(this.text.search(/\D*$/));
  }

  override show(value: string): void {
    if (/^-?\d*\.?\d*$/.test(value)) this.engine.unmaskedValue = value;
    else super.show(value); // as people write it, "1.234,5"
  }

  /** An amount keeps its zeros as they were typed, but no mark that has no digit beside it. */
  override commit(): void {
    super.commit();
    if (!new RegExp(`\\B\\${this.radix}|\\${this.radix}\\B`).test(this.text)) return;
    this.engine.masked.unmaskedValue = this.value;
    this.engine.updateControl();
  }
}

/** Places for digits. A decimal mark ends them, so that what follows it does not join them. */
export class DigitsMask extends NumberMask {
  constructor(field: Field, digits: number) {
    super(field, { scale: '0', digits });
  }

  override get value(): string {
    return super.value.replace(/\D/, '');
  }

  override commit(): void {
    if (this.text !== this.value) this.engine.value = this.value;
  }
}

/** A date; its value is "2024-12-24", or nothing while a digit is missing. */
export class DateMask extends Mask {
  private readonly pattern: string;
  private typed = '';

  constructor(field: Field, ownFormat: string | undefined, texts: typeof DateTexts.en) {
    const { localeDay, localeMonth, localeYear } = texts;
    const pattern = ownFormat || texts.dateFormat;
    const separator = /\W/.exec(pattern)?.[0] ?? '';
    const block = (from: number, to: number, maxLength: number, placeholderChar: string) => ({
      mask: IMask.MaskedRange,
      from,
      to,
      maxLength,
      placeholderChar,
    });
    const options = {
      mask: Date,
      pattern: pattern.replace(/\W+/g, '$&`'), // a missing digit draws none from the block behind it
      lazy: false,
      overwrite: true,
      autofix: 'pad' as const, // a separator ends a day or month of one digit
      // "2024-12-24" would become the 20th of a month in 2412 or so
      prepare: (text: string) => {
        const date = parseISO(text);
        return /^\d{4}-/.test(text) && isValid(date) ? format(date, pattern) : text;
      },
      prepareChar: (typed: string) => (/[.,/ -]/.test(typed) && !pattern.includes(typed) ? separator : typed),
      blocks: {
        dd: block(1, 31, 2, localeDay),
        MM: block(1, 12, 2, localeMonth),
        yyyy: block(1900, 9999, 4, localeYear),
      },
      format: (date: Date | null) => (date && isValid(date) ? format(date, pattern) : ''),
      parse: (text: string) => parse(text, pattern, new Date()),
    };
    super(field, options);
    this.pattern = pattern;
  }

  /** Key by key, only the dash behind "2024-" tells that a date begins with its year. */
  override heed(key: string | null): void {
    // where the month comes first, a "2" has become "02" by now
    const isFirst = this.engine.displayValue.replace(/\D/g, '').replace(/^0(?=.$)/, '') === key;
    this.typed = key && (isFirst || this.typed) ? (isFirst ? '' : this.typed) + key : '';
    const [, yyyy, MM = '', dd = ''] = /^(\d{4})-(\d\d?)?-?(\d\d?)?$/.exec(this.typed) ?? [];
    if (!yyyy || this.pattern.startsWith('yyyy')) return;
    const parts = { yyyy, MM, dd };
    for (const [name, digits] of Object.entries(parts)) {
      const block = this.engine.masked.maskedBlock(name); // a page's own format may lack one
      if (block) block.value = digits;
    }
    this.engine.updateControl();
  }

  override get value(): string {
    const date: Date | null = this.engine.typedValue;
    return date ? formatISO(date, { representation: 'date' }) : '';
  }

  override get text(): string {
    return this.value && super.text;
  }

  override show(value: string): void {
    const date = parseISO(value);
    if (isValid(date)) this.engine.typedValue = date;
    else if (!value) this.engine.unmaskedValue = '';
  }
}
