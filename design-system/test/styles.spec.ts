import { expect, test } from 'vitest';
import { render } from './render';

function nestedIn(rules: CSSRuleList): string[] {
  return Array.from(rules).flatMap((rule) => {
    if (rule instanceof CSSStyleRule) return rule.cssRules.length ? [rule.selectorText] : [];
    return rule instanceof CSSGroupingRule ? nestedIn(rule.cssRules) : [];
  });
}

test('the built style sheets are flat, for web views that know no nested rules', async () => {
  const [input] = await Promise.all([render('nuvra-ui-input'), render('nuvra-ui-radio-button')]);
  const inPage = Array.from(document.styleSheets).concat(document.adoptedStyleSheets);
  const radio = inPage.find(({ cssRules }) => cssRules[0]?.cssText.includes('nuvraui-'))!;
  for (const sheet of [input.shadowRoot!.adoptedStyleSheets[0]!, radio]) expect(nestedIn(sheet.cssRules)).toEqual([]);
});
