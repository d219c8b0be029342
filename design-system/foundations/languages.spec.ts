import { expect, test } from 'vitest';
import { currentLocalization } from './languages';
import { NavigationAriaTexts } from './navigation-texts';

test.each([
  ['<i></i>', 'Navigate'],
  ['<p lang="de-DE"><i></i></p>', 'Navigiere'],
  ['<p lang="de"><span><i lang="sv"></i></span></p>', 'Gå'],
  ['<p lang="de"><span lang=""><i></i></span></p>', 'Navigate'],
  ['<p lang="DE"><i></i></p>', 'Navigate'],
  ['<p lang="pt"><i></i></p>', 'Navigate'],
])('in %s an element says "%s …"', (markup, text) => {
  document.body.innerHTML = markup;
  const outer = document.createElement('p');
  document.querySelector('i')!.append(outer);
  const element = document.createElement('b');
  outer.attachShadow({ mode: 'open' }).append(element);
  expect(currentLocalization(element, NavigationAriaTexts).ariaLabel.default).toMatch(RegExp(`^${text}`));
});
