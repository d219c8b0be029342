import type { Localization } from '../foundations/languages';

/** How a date is written, and the letters that stand for a missing day, month and year. */
export const DateTexts: Localization<{
  dateFormat: string;
  localeDay: string;
  localeMonth: string;
  localeYear: string;
}> = {
  en: { dateFormat: 'MM.dd.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'y' },
  de: { dateFormat: 'dd.MM.yyyy', localeDay: 't', localeMonth: 'm', localeYear: 'j' },
  sv: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'y' },
  nl: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'j' },
  it: { dateFormat: 'dd.MM.yyyy', localeDay: 'g', localeMonth: 'm', localeYear: 'a' },
  hu: { dateFormat: 'yyyy.MM.dd', localeDay: 'n', localeMonth: 'h', localeYear: 'é' },
  da: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'y' },
  fr: { dateFormat: 'dd.MM.yyyy', localeDay: 'j', localeMonth: 'm', localeYear: 'a' },
  es: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'a' },
  pl: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'r' },
  ro: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'y' },
  hr: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'g' },
  cs: { dateFormat: 'dd.MM.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'r' },
  sl: { dateFormat: 'MM.dd.yyyy', localeDay: 'd', localeMonth: 'm', localeYear: 'y' },
};
