import { expect, test } from 'vitest';
import { clean } from './clean';

test.each([
  '<b class="nuvra-abstract" style="color: red" data-list="bullet">Strom</b>',
  '<a href="dovezivor://contract" target="_blank">App</a>',
  '<p style="margin: 0 auto 8px; border: 1px solid; font: bold 12px serif; white-space: nowrap">Gas</p>',
  '<a href="tel:+49201">Anruf</a>',
  '<ol start="2"><li>CO<sub>2</sub><br><img src="/a.png" alt="Bild" width="20"></li></ol>',
  '<table><tbody><tr><td colspan="2">Gas</td></tr></tbody></table>',
])('%s stays', (markup) => expect(clean(markup)).toBe(markup));

test.each([
  ['<img src="x.png" onerror="alert()">', '<img src="x.png">'],
  ['<a href=" java&#x0A;script:alert()">Link</a>', '<a>Link</a>'],
  ['<nuvra-ui-image link-href="javascript:alert()" height="100vh">Anna</nuvra-ui-image>', 'Anna'],
  ['<iframe src="https://example.de"></iframe><script>alert()</script>Text', 'Text'],
  ['Text<style>* { display: none }</style>', 'Text'],
  ['<form action="https://example.de"><input name="iban"><button>Senden</button></form>', 'Senden'],
  ['<p id="login" modal-id="a" slot="tooltip">Text</p><svg><a href="/a"></a></svg>', '<p>Text</p>'],
  ['<a style="position: fixed; inset: 0; z-index: 9; color: red">Anna</a>', '<a style="color: red;">Anna</a>'],
  ['<p style="transform: scale(99); translate: 0 -50vh; --x: -50vh; margin: var(--x)">A</p>', '<p style="">A</p>'],
  ['<p style="margin-top: -50vh; margin-left: 1em">Anna</p>', '<p style="margin-left: 1em;">Anna</p>'],
  [undefined, ''],
  [null, ''],
])('%s becomes %s', (markup, safe) => expect(clean(markup)).toBe(safe));
