/*
 * Checks which slides chooseSlides picks from lists of sets, given the version the customer saw
 * last. The sets stand for an old version, the default and the running version, and the header of
 * their slide tells which one was taken.
 */
import { expect, test } from 'vitest';
import { versionName } from '../../version';
import { chooseSlides, type StartSlideSet } from './start-slide.provider';

const set = (version: string, header: string): StartSlideSet => ({
  version,
  slides: [{ header, content: '', imageSrc: '', scheme: 'red' }],
});
const older = set('5.0.0', 'older');
const general = set('default', 'general');
const news = set(versionName, 'news');

// Without a seen version both the default and the running version match, so the order of the list
// decides.
test.each([
  ['on the first start the general ones', [older, general, news], undefined, ['general']],
  ['on the first start those of this version, if they come first', [news, general], undefined, ['news']],
  ['after an update those of this version', [general, news, set(versionName, 'second')], '5.0.0', ['news']],
  ['after an update without any of its own none', [older, general], '5.0.0', []],
  ['no set twice', [news, general], versionName, []],
  ['none where the list has none', [older], undefined, []],
])('the start slides are %s', (_, sets, seen, headers) => {
  expect(chooseSlides(sets, seen).map(({ header }) => header)).toEqual(headers);
});
