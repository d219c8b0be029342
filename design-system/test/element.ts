/// <reference types="@vitest/browser-playwright" />
import axe from 'axe-core';
import { describe, expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import type { SchemeRecord } from '../foundations/schemes/family';
import { create, type Example, placeFor, variantsOf } from '../gallery/example';
import { blanksIn, drawnBy, propertiesOf, redrawn, watchFaults } from './drawn';
import { tryAmongOthers } from './neighbours';
import { draw, ready } from './render';

/**
 * Short names, as a family's `on` has them for keys; the background element takes them with
 * "nuvra-" in front.
 */
const backgrounds = ['white', 'lightgrey', 'ultralightgrey', 'turquoise', 'red', 'bordeaux', 'limeyellow'] as const;

/** The colours that an element wears, and those that a scheme would give it. */
function compareColors(element: Element, scheme: SchemeRecord) {
  const valueOf = (of: Element, name: string) => getComputedStyle(of).getPropertyValue(name);
  const expected = Object.entries(scheme).map(([role, value]) => {
    // A value such as "nuvra-red" names a token, whose colour is read from the root element. Other
    // values are expected as they are written, and a missing one as "none-given".
    const token = typeof value === 'string' && value.startsWith('nuvra-');
    return [role, token ? valueOf(document.documentElement, `--${value}`) : String(value ?? 'none-given')];
  });
  // Asks only for the roles of the scheme; further variables on the element go unnoticed.
  const worn = expected.map(([role]) => [role, valueOf(element, `--${role}`)]);
  return { worn: Object.fromEntries(worn), expected: Object.fromEntries(expected) };
}

/** The names of the events that an element sends until it is drawn. */
async function eventsAtStart(element: HTMLElement, start: () => void): Promise<string[]> {
  // Has to be in place before the start, or the first events would be missed. The spy still sends
  // them on.
  const dispatch = vi.spyOn(element, 'dispatchEvent');
  start();
  await ready(element);
  // the one that tells of a picture comes when the network has answered
  return dispatch.mock.calls.map(([{ type }]) => type).filter((type) => type !== 'imageSrcLoaded');
}

/** Takes an element off the page before it is drawn: at once, or some steps into its start. */
async function removeEarly(element: HTMLElement, ticks: number): Promise<WeakRef<HTMLElement>> {
  document.body.append(element);
  // Each await lets one round of microtasks pass; with 0 the element goes in the same task in
  // which it came.
  for (let tick = 0; tick < ticks; tick++) await Promise.resolve();
  element.remove();
  await ready(element);
  expect(element.isConnected, 'came back').toBe(false);
  // A plain reference in the result would itself keep the element in memory and spoil the count.
  return new WeakRef(element);
}

/**
 * Collects garbage first, so that what is left is really still held by something. The command
 * belongs to the DevTools protocol and needs a Chromium browser.
 */
async function countAlive(elements: WeakRef<HTMLElement>[]): Promise<number> {
  await cdp().send('HeapProfiler.collectGarbage');
  return elements.filter((element) => element.deref()).length;
}

/** Of these, some elements work out the value if the page gives none. */
const setByElements = 'ariaLabel dateFormat expanded iconAlignment initialPageSize innerBackground name'.split(' ');

/**
 * "ctaHref" becomes "cta-href"; a digit gets a hyphen in front as well.
 */
const attributeOf = (name: string) => name.replace(/[A-Z\d]/g, '-$&').toLowerCase();

/**
 * Gives all names the same value: ['href', 'text'] with null becomes { href: null, text: null }.
 */
const each = (names: string[], value: unknown) => Object.fromEntries(names.map((name) => [name, value]));

/** What every element promises. `markup` names the properties that take markup from outside. */
export function testElement<Tag extends keyof HTMLElementTagNameMap>(
  example: Example<Tag>,
  { markup = [] }: { markup?: (keyof HTMLElementTagNameMap[Tag] & string)[] } = {},
): void {
  type Props = Partial<HTMLElementTagNameMap[Tag]>;
  const { tag, family, props, shownBy } = example;
  // Draws a new element at each call, with `more` laid over the example's own properties.
  const drawn = (more?: Props, on?: Element) => draw(create(example, more), on);

  describe(tag, () => {
    test('draws itself in all its variants', async () => {
      // The watch begins before anything is drawn, since it tells only of errors logged from then
      // on.
      const faults = watchFaults();
      for (const element of await Promise.all(variantsOf(example).map((more) => drawn(more))))
        expect(drawnBy(element)).not.toEqual([]);
      expect(faults()).toEqual([]);
    });

    test('sets its texts in the typeface of the token sheet, whatever the page has', async () => {
      // an element with a tree of its own draws its text there
      const hasText = (inner: Element) =>
        !inner.shadowRoot && Array.from(inner.childNodes).some((node) => node instanceof Text && node.data.trim());
      // Text that is not visible is left out, as nobody sees its typeface.
      const texts = drawnBy(await drawn()).filter((inner) => hasText(inner) && inner.checkVisibility());
      // The computed value is the list of names, not the font in use, so this holds even while no
      // font has loaded.
      const others = texts.filter((inner) => !getComputedStyle(inner).fontFamily.includes('Geneva'));
      expect(others.map((inner) => inner.outerHTML)).toEqual([]);
    });

    test('leaves its class to the page, and hides when the page says so', async () => {
      for (const element of await Promise.all(variantsOf(example).map((more) => drawn(more)))) {
        expect(element.className).toBe('');
        element.hidden = true;
        // The computed style shows whether the element's own `display` wins against the attribute.
        expect(getComputedStyle(element).display).toBe('none');
      }
    });

    test('keeps the properties set before it loaded', async () => {
      expect(await drawn()).toMatchObject({ ...props });
    });

    test('starts as quietly when it is bound after being connected', async () => {
      await drawn(); // its code is there, as on the second visit of a screen
      const faults = watchFaults();
      const starts = variantsOf(example).map(async (more) => {
        // The early one has its properties before it is connected, the late one only right after,
        // within the same task, as some frameworks do it.
        const [early, late] = [create(example, more), create({ ...example, props: {} })];
        const [expected, events] = await Promise.all([
          eventsAtStart(early, () => document.body.append(early)),
          eventsAtStart(late, () => Object.assign(document.body.appendChild(late), props, more)),
        ]);
        // Both ways have to send the same events in the same order; the message tells which
        // variant differs.
        expect(events, JSON.stringify(more)).toEqual(expected);
      });
      await Promise.all(starts);
      expect(faults()).toEqual([]);
    });

    test('bears being moved', async () => {
      const faults = watchFaults();
      // One is moved while it may still be starting, the other after it has been drawn.
      const [early, late] = [document.body.appendChild(create(example)), await drawn()];
      const place = document.body.appendChild(document.createElement('div'));
      place.append(early, late);
      await Promise.all([ready(early), redrawn()]);
      for (const element of [early, late]) expect(drawnBy(element)).not.toEqual([]);
      expect(faults()).toEqual([]);
    });

    test('can be copied once it is drawn, as an element and as markup', async () => {
      const original = await draw(create({ ...example, props: {} })); // properties don't travel
      const template = document.createElement('template');
      // Markup carries neither properties nor a shadow tree, so the copy has to draw itself from
      // its attributes and children.
      template.innerHTML = original.outerHTML;
      const drawingOf = (element: Element) => drawnBy(element).map(({ localName }) => localName);
      for (const copy of [template.content.firstElementChild!, original.cloneNode(true)] as HTMLElement[]) {
        // Original and copy take turns in the same place; the original is put back below, so that
        // the next copy finds it there.
        original.replaceWith(copy); // some look at all of the page
        await ready(copy);
        copy.after(original);
        // Compares the names of the drawn elements in their order, not their texts or classes.
        await expect.poll(() => drawingOf(copy).join() === drawingOf(original).join()).toBe(true);
        copy.remove();
      }
    });

    test('leaves nothing behind when it is removed before it is drawn', async () => {
      // Loads the element's code beforehand, so that the removals below fall into its start and
      // not into the wait for the code.
      await drawn();
      const faults = watchFaults();
      const removed: WeakRef<HTMLElement>[] = [];
      for (const ticks of [0, 1, 2, 3]) {
        const all = variantsOf(example).map((more) => removeEarly(create(example, more), ticks));
        removed.push(...(await Promise.all(all)));
      }
      await drawn(); // Stencil holds on to what it drew last
      expect(faults()).toEqual([]);
      // Memory may be released some time after the removal, so it collects and counts again for up
      // to ten seconds.
      await expect.poll(() => countAlive(removed), { interval: 200, timeout: 10_000 }).toBe(0);
    });

    test('has its defaults again when a property is set to nothing, or its attribute goes', async () => {
      const element = await draw(document.createElement(tag));
      const names = propertiesOf(tag).filter((name) => !setByElements.includes(name));
      const valuesOf = () =>
        Object.fromEntries(names.map((name) => [name, element[name as keyof typeof element] || '']));
      const defaults = valuesOf();
      for (const nothing of [null, undefined]) {
        Object.assign(element, each(names, nothing));
        expect(valuesOf(), String(nothing)).toEqual(defaults);
      }
      // Every attribute is set first, since taking away one that isn't there would change nothing
      // and prove nothing.
      for (const name of names.map(attributeOf)) element.setAttribute(name, 'false');
      for (const name of names.map(attributeOf)) element.removeAttribute(name);
      expect(valuesOf(), 'attributes').toEqual(defaults);
    });

    test.each([null, undefined])('bears %s for any property', async (nothing) => {
      const faults = watchFaults();
      const names = propertiesOf(tag);
      // First each property goes missing by itself, with the example's others in place. Then, for
      // each variant, everything goes missing that neither the example nor the variant gives.
      const cases = [
        ...names.map((name) => ({ given: {}, missing: [name] })),
        ...variantsOf(example).map((given) => ({
          given,
          missing: names.filter((name) => !(name in { ...props, ...given })),
        })),
      ];
      // Each case is drawn twice: with the values missing from the start, and with them taken away
      // after the drawing. The two take different paths through the element.
      const elements = await Promise.all(
        cases.flatMap(({ given, missing }) => [
          drawn({ ...given, ...each(missing, nothing) }),
          drawn(given).then((element) => Object.assign(element, each(missing, nothing))),
        ]),
      );
      await redrawn();
      expect(faults()).toEqual([]);
      // Many elements show the same blank; the set names it once in the message.
      expect([...new Set(elements.flatMap(blanksIn))]).toEqual([]);
    });

    const addresses = propertiesOf(tag).filter((name) => /href|url/i.test(name));
    // Elements without an address get no such test, rather than one that passes with nothing to
    // look at.
    if (addresses.length)
      test('leads to no script address', async () => {
        const hostile = each(addresses, 'javascript:alert()');
        const elements = await Promise.all(variantsOf(example).map((more) => drawn({ ...more, ...hostile })));
        const leading = 'a[href^="javascript:"], iframe[src^="javascript:"]';
        expect(elements.flatMap(drawnBy).filter((inner) => inner.matches(leading))).toEqual([]);
      });

    test('has a name for a screen reader', async () => {
      // Roles such as gridcell are valid only inside their row and grid, so the element is drawn
      // in the place that suits the example.
      const element = await drawn({}, placeFor(example));
      const { violations } = await axe.run(element, {
        runOnly: ['cat.name-role-value', 'cat.text-alternatives', 'cat.aria', 'cat.forms'],
      });
      // On failure this shows the rule and the markup concerned instead of axe's whole report.
      expect(violations.map(({ help, nodes }) => [help, nodes.map((node) => node.html)])).toEqual([]);
    });

    test('can be used in a column, a table and a modal, and the form around it can be sent', async () => {
      // Some elements show themselves only when a property says so; `shownBy` is its name. Without
      // one, nothing is spread in.
      const shown = shownBy && { [shownBy]: true };
      const required = propertiesOf(tag).includes('required') && { required: true, name: 'answer' };
      // Functions rather than elements, so that a new one can be made for each place. The second
      // kind is also required, if the element knows that property.
      await tryAmongOthers(
        () => create(example, shown as Props),
        () => create(example, { ...shown, ...required } as Props),
      );
    });

    if (family)
      test('takes the colours that suit its background, unless it is given others', async () => {
        for (const color of backgrounds) {
          const background = await draw(
            Object.assign(document.createElement('nuvra-ui-background'), { color: `nuvra-${color}` }),
          );
          // A family names only the backgrounds that need a scheme of their own; the rest fall
          // back to its default.
          const name = (family.on as Record<string, string>)[color] ?? family.on.default;
          const { worn, expected } = compareColors(await drawn({}, background), family.schemes[name]!);
          expect(worn, `on ${color}`).toEqual(expected);
        }
        // Here the scheme is given outright and no background is drawn around the element, so its
        // colours must come from the property.
        for (const [scheme, record] of Object.entries(family.schemes)) {
          const { worn, expected } = compareColors(await drawn({ scheme } as unknown as Props), record);
          expect(worn, scheme).toEqual(expected);
        }
      });

    // With no names in `markup`, the list is empty and makes no tests.
    test.each(markup)('draws no script that comes with `%s`', async (name) => {
      const hostile = '<b onclick="alert()">Hallo</b> <a href="javascript:alert()">Link</a><script>alert()</script>';
      const element = await drawn({ [name]: hostile } as Props);
      const content = drawnBy(element);
      // The bold text must still be there, only without its handler; else an element that drew
      // nothing at all would pass the next check.
      expect(content.map((inner) => inner.outerHTML)).toContain('<b>Hallo</b>');
      expect(content.filter((inner) => inner.matches('script, [onclick], [href^="javascript:"]'))).toEqual([]);
    });
  });
}
