import { expect, test } from 'vitest';
import { clean } from './clean';

test.each([
  '<b class="nuvra-abstract" style="color: red" data-list="bullet">Strom</b>',
  '<a href="dovezivor://contract" target="_blank">App</a>',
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
  [undefined, ''],
  [null, ''],
])('%s becomes %s', (markup, safe) => expect(clean(markup)).toBe(safe));
