import axe from 'axe-core';
import { describe, expect, test, vi } from 'vitest';
import type { SchemeRecord } from '../foundations/schemes/family';
import { create, type Example, variantsOf } from '../gallery/example';
import { draw } from './render';

const backgrounds = ['white', 'lightgrey', 'ultralightgrey', 'turquoise', 'red', 'bordeaux', 'limeyellow'] as const;

/** All that an element draws, in the shadow trees of the elements inside it too. */
function drawnBy(root: ParentNode): Element[] {
  return Array.from(root.querySelectorAll('*')).flatMap((element) => [
    element,
    ...(element.shadowRoot ? drawnBy(element.shadowRoot) : []),
  ]);
}

/** The colours that an element wears, and those that a scheme would give it. */
function compareColors(element: Element, scheme: SchemeRecord) {
  const valueOf = (of: Element, name: string) => getComputedStyle(of).getPropertyValue(name);
  const expected = Object.entries(scheme).map(([role, value]) => {
    const token = typeof value === 'string' && value.startsWith('nuvra-');
    return [role, token ? valueOf(document.documentElement, `--${value}`) : String(value ?? 'none-given')];
  });
  const worn = expected.map(([role]) => [role, valueOf(element, `--${role}`)]);
  return { worn: Object.fromEntries(worn), expected: Object.fromEntries(expected) };
}

/** What every element promises. `markup` names the properties that take markup from outside. */
export function testElement<Tag extends keyof HTMLElementTagNameMap>(
  example: Example<Tag>,
  { markup = [] }: { markup?: (keyof HTMLElementTagNameMap[Tag] & string)[] } = {},
): void {
  type Props = Partial<HTMLElementTagNameMap[Tag]>;
  const { tag, family, props } = example;
  const drawn = (more?: Props, on?: Element) => draw(create(example, more), on);

  describe(tag, () => {
    test('draws itself in all its variants', async () => {
      const log = vi.spyOn(console, 'error');
      for (const element of await Promise.all(variantsOf(example).map((more) => drawn(more))))
        expect((element.shadowRoot ?? element).childElementCount).toBeGreaterThan(0);
      expect(log.mock.calls.filter(([fault]) => fault instanceof Error)).toEqual([]);
    });

    test('keeps the properties set before it loaded', async () => {
      expect(await drawn()).toMatchObject({ ...props });
    });

    test('has a name for a screen reader', async () => {
      const element = await drawn();
      const { violations } = await axe.run(element, {
        runOnly: ['cat.name-role-value', 'cat.text-alternatives', 'cat.aria', 'cat.forms'],
      });
      expect(violations.map(({ help, nodes }) => [help, nodes.map((node) => node.html)])).toEqual([]);
    });

    if (family)
      test('takes the colours that suit its background, unless it is given others', async () => {
        for (const color of backgrounds) {
          const background = await draw(
            Object.assign(document.createElement('nuvra-ui-background'), { color: `nuvra-${color}` }),
          );
          const name = (family.on as Record<string, string>)[color] ?? family.on.default;
          const { worn, expected } = compareColors(await drawn({}, background), family.schemes[name]!);
          expect(worn, `on ${color}`).toEqual(expected);
        }
        for (const [scheme, record] of Object.entries(family.schemes)) {
          const { worn, expected } = compareColors(await drawn({ scheme } as unknown as Props), record);
          expect(worn, scheme).toEqual(expected);
        }
      });

    test.each(markup)('draws no script that comes with `%s`', async (name) => {
      const hostile = '<b onclick="alert()">Hallo</b> <a href="javascript:alert()">Link</a><script>alert()</script>';
      const element = await drawn({ [name]: hostile } as Props);
      const content = drawnBy(element.shadowRoot ?? element);
      expect(content.map((inner) => inner.outerHTML)).toContain('<b>Hallo</b>');
      expect(content.filter((inner) => inner.matches('script, [onclick], [href^="javascript:"]'))).toEqual([]);
    });
  });
}
