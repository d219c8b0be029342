/*
 * Finds quoted text keys in the app's sources with a regular expression and holds them against the
 * German texts. One scan at import fills the list that both tests read: the first looks the key
 * up, the second compares the values passed after it with those the text shows.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

type Texts = { [key: string]: string | Texts };

const german = JSON.parse(readFileSync('assets/i18n/de.json', 'utf8')) as Texts;

const flatten = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([key, text]) =>
    typeof text === 'string' ? [[path + key, text]] : flatten(text, `${path}${key}.`),
  );

const texts = new Map(flatten(german));
const groups = Object.keys(german).filter((key) => typeof german[key] === 'object');
/**
 * A key has to begin with a top-level group, which keeps other dotted strings out. The first
 * capture holds a call right before the quote, such as `text(`.
 */
const literal = new RegExp(`(\\w+\\()?\\s*['"\`]((?:${groups.join('|')})\\.[\\w.-]*)`, 'g');

/** Every text that the app's code names, with the code around it. */
const named = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.spec)\.(ts|html)$/.test(file))
  .flatMap((file) => {
    const source = readFileSync(`app/${file}`, 'utf8');
    return [...source.matchAll(literal)].map((match) => ({
      file,
      caller: match[1],
      key: match[2] ?? '',
      rest: source.slice(match.index + match[0].length),
    }));
  });

test('every text that the app names exists', () => {
  const missing = named.filter(({ key, rest }) => {
    // A key that goes on with `${` or a quote and a plus is only a beginning, so one known text
    // starting with it is enough. A whole key may also name a group, hence the added dot.
    const isBeginning = /^(\$\{|['"`]\s*\+)/.test(rest);
    return !texts.has(key) && ![...texts.keys()].some((known) => known.startsWith(isBeginning ? key : `${key}.`));
  });
  expect(missing.map(({ file, key }) => `${file}: ${key}`)).toEqual([]);
});

test('every text gets the values that it shows', () => {
  const lacking = named.flatMap(({ file, caller, key, rest }) => {
    // the values in braces, as a call or the pipe takes them
    const given = (
      caller === 'text('
        ? /^'(?:,\s*\{(.*?)\})?,?\s*\)/s
        : /^'(?: : '.*?')?\)?\s*\| translate(?!: [^{])(?:: \{(.*?)\})?/s
    ).exec(rest);
    // An unknown key shows no values here, so only the first test reports it.
    const shown = [...(texts.get(key) ?? '').matchAll(/\{\{ ?(\w+) ?\}\}/g)].map(([, name]) => name ?? '');
    return given
      ? shown
          .filter((name) => !new RegExp(`\\b${name}\\b`).test(given[1] ?? ''))
          .map((name) => `${file}: ${key} lacks ${name}`)
      : [];
  });
  expect(lacking).toEqual([]);
});
