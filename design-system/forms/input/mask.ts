import { format, formatISO, isValid, parse, parseISO } from 'date-fns';
import IMask, { type FactoryArg, type InputMask } from 'imask';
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
}

/** Both marks of a keypad begin the decimals … */
const mapToRadix = ['.', ','];
/** … but of a pasted "1.234,50" only the last one does. */
const prepare = (text: string) => text.replace(/[.,](?=.*[.,])/g, '');

const decimalsOf = (scale: string | undefined) => parseInt(scale ?? '2') || 0;

function numberOptions({ min, max, thousandSeparator, radix, scale }: NumberRules) {
  const decimals = decimalsOf(scale);
  const [from, to] = [parseInt(min ?? ''), parseInt(max ?? '')];
  return {
    mask: Number,
    thousandsSeparator: thousandSeparator ?? '',
    scale: decimals,
    ...(decimals && { radix: radix || ',', mapToRadix, prepare }),
    ...(from && { min: from }),
    ...(to && { max: to }),
  };
}

/** An empty field stays empty; the first digit brings the currency with it. */
const currencyOptions = ({ currencyFormat, currencyRadix, thousandSeparator }: CurrencyFormat, scale?: string) => ({
  prepare,
  mask: [
    { mask: '' },
    {
      mask: currencyFormat,
      lazy: false,
      blocks: {
        num: {
          mask: Number,
          thousandsSeparator: thousandSeparator,
          scale: decimalsOf(scale),
          normalizeZeros: false,
          radix: currencyRadix,
          mapToRadix,
        },
      },
    },
  ],
});

/** A number; its value is written as programs do, "1234.5". */
export class NumberMask extends Mask {
  constructor(field: Field, rules: NumberRules, currency?: CurrencyFormat) {
    super(field, currency ? currencyOptions(currency, rules.scale) : numberOptions(rules));
  }

  override show(value: string): void {
    if (/^-?\d*\.?\d*$/.test(value)) this.engine.unmaskedValue = value;
    else super.show(value); // as people write it, "1.234,5"
  }
}

/** A date; its value is "2024-12-24", or nothing while a digit is missing. */
export class DateMask extends Mask {
  constructor(field: Field, ownFormat: string | undefined, texts: typeof DateTexts.en) {
    const { localeDay, localeMonth, localeYear } = texts;
    const pattern = ownFormat || texts.dateFormat;
    const block = (from: number, to: number, maxLength: number, placeholderChar: string) => ({
      mask: IMask.MaskedRange,
      from,
      to,
      maxLength,
      placeholderChar,
    });
    const options = {
      mask: Date,
      pattern,
      lazy: false,
      overwrite: true,
      blocks: {
        dd: block(1, 31, 2, localeDay),
        MM: block(1, 12, 2, localeMonth),
        yyyy: block(1900, 9999, 4, localeYear),
      },
      format: (date: Date | null) => (date && isValid(date) ? format(date, pattern) : ''),
      parse: (text: string) => parse(text, pattern, new Date()),
    };
    super(field, options);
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
