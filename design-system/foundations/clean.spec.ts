import { expect, test } from 'vitest';
import { clean } from './clean';

test.each([
  '<b class="nuvra-abstract" style="color: red" data-list="bullet">Strom</b>',
  '<a href="dovezivor://contract" target="_blank">App</a>',
  '<a href="tel:+49201">Anruf</a>',
  '<nuvra-ui-link href="/agb" icon="info">AGB</nuvra-ui-link>',
])('%s stays', (markup) => expect(clean(markup)).toBe(markup));

test.each([
  ['<img src="x.png" onerror="alert()">', '<img src="x.png">'],
  ['<a href=" java&#x0A;script:alert()">Link</a>', '<a>Link</a>'],
  [
    '<nuvra-ui-link href="javascript:alert()" onclick="alert()">Link</nuvra-ui-link>',
    '<nuvra-ui-link>Link</nuvra-ui-link>',
  ],
  ['<iframe src="https://example.de"></iframe><script>alert()</script>Text', 'Text'],
  [undefined, ''],
])('%s becomes %s', (markup, safe) => expect(clean(markup)).toBe(safe));
