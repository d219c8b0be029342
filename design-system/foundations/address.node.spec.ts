import { expect, test } from 'vitest';
import { safeAddress } from './address';

test.each(['https://example.de/?a=javascript:b', '/agb', '#oben', 'tel:+49201', 'dovezivor://contract', 'data.pdf'])(
  '%s may be followed',
  (address) => expect(safeAddress(address)).toBe(address),
);

test.each([
  'javascript:alert()',
  ' JavaScript:alert()',
  '\u0001java\nscr\tipt:alert()',
  'data:text/html,<script>alert()</script>',
  'vbscript:x',
  '',
  null,
])('%j is refused', (address) => expect(safeAddress(address)).toBeUndefined());
