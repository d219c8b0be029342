/*
 * Tries the checks of the tour on small pages, most of which hold a known flaw, while others hold
 * things that must pass. Each test puts its markup into a fresh document through show, and the
 * check then surveys that live page. The lists are compared whole, so a finding too many fails a
 * test as surely as one that is missing.
 */
import type { Page } from '@playwright/test';
import { flaws, iconsReadOut, unfinished, unreadable, watchConsole } from './inspect';
import { expect, test } from '../test';

// The widths in the markup are chosen for this screen: 330px reaches past 320 by more than the one
// pixel that sticksOut allows.
test.use({ viewport: { width: 320, height: 568 } });

/** A page like the app's, which cuts off what is too wide, with the markup deep in a shadow tree. */
const show = (page: Page, markup: string) =>
  page.setContent(`
    <html lang="de"><title>Probe</title><h1>Probe</h1>
    <div class="inner-scroll" style="overflow: hidden auto">
      <div><template shadowrootmode="open">
        <div><template shadowrootmode="open"><slot></slot></template>${markup}</div>
      </template></div>
    </div>`);

test('the tour finds each kind of flaw, also in a shadow tree', async ({ page }) => {
  for (const [markup, flaw] of [
    ['MY_METER.LABEL.HINT', /^not for customers/],
    ['global.SAVE', /^not for customers/],
    ['Sparte: POWER', /^not for customers/],
    ['Guten Tag {{name}}', /^not for customers/],
    ['NaN €', /^not for customers/],
    ['<input aria-label="Ort" value="undefined">', /^not for customers/],
    ['<button aria-label="null löschen"></button>', /^not for customers/],
    ['<div style="width: 330px; height: 9px"></div>', /^too wide/],
    [`<p>${'Donaudampfschiff'.repeat(4)}</p>`, /^too wide/],
    ['<button></button>', /^button-name/],
    ['<p role="radiogroup" aria-label=""></p>', /^without a name/],
    ['<h1>Noch eine</h1>', /^levels of the headings: 1, 1/],
    ['<h3>Zu tief</h3>', /^levels of the headings: 1, 3/],
  ] as const) {
    await show(page, markup);
    // Each probe must give one finding and no more. The h1 of the frame counts too, so a further
    // h1 gives "1, 1" and an h3 gives "1, 3", which skips a level.
    expect(await flaws(page), markup).toEqual([expect.stringMatching(flaw)]);
  }
});

test('it bears pale colours, what is hidden, and a table that scrolls', async ({ page }) => {
  // The hidden text is left out because visit stops at display none. The 900px lie in a box that
  // scrolls sideways, so they are not measured. The tabindex is there because axe wants scrolling
  // regions to be reachable by keyboard.
  await show(
    page,
    `<p style="color: #eee">12 kWh</p><p hidden>undefined</p>
     <div tabindex="0" style="overflow: auto"><p style="width: 900px">Preise</p></div>`,
  );
  expect(await flaws(page)).toEqual([]);
  expect(await unfinished(page)).toEqual([]);
});

test('it finds texts that large letters cut or push upon each other, but not what lies in another layer', async ({
  page,
}) => {
  const text = '<p style="width: 99px; margin: 0; white-space: nowrap;';
  // The first text is cut by its ellipsis. The date is pulled up 9px, more than a third of a line
  // of roughly 18px. The last has a position of its own, which makes visit forget the lines before
  // it.
  await show(
    page,
    `${text} overflow: hidden; text-overflow: ellipsis">Mindestvertragslaufzeit</p>
     ${text}">Lieferbeginn</p><p style="margin-top: -9px">01.01.2026</p><p style="position: absolute; top: 0">Chat</p>`,
  );
  expect(await unreadable(page)).toEqual(['div p', '"01.01.2026"']);
});

test('it finds an icon that is read out by its name', async ({ page }) => {
  await show(page, '');
  await page.evaluate(() => {
    const icon = { name: 'meter_read', role: 'img', ariaLabel: 'meter_read' };
    // It hangs in the body itself, since isRawIcon passes over icons in shadow trees.
    document.body.append(Object.assign(document.createElement('nuvra-ui-icon'), icon));
  });
  expect(await flaws(page)).toEqual(['read out as it is: meter_read']);
});

test('it finds the name of an icon that only Chrome tells, also of a hidden one within a button', async ({ page }) => {
  const hidden = '<p aria-hidden="true"><template shadowrootmode="open"><i role="img" aria-label="arrow_right">';
  // The underscore gives away arrow_right, while calendar is found only by its role of an image
  // and its small letters.
  await show(page, `<button>Weiter ${hidden}</i></template></p></button><i role="img" aria-label="calendar"></i>`);
  expect(await iconsReadOut(page)).toEqual([
    'read out by the name of an icon: Weiter arrow_right',
    'read out by the name of an icon: calendar',
  ]);
});

test('it waits for placeholders, elements and pictures', async ({ page }) => {
  await show(
    page,
    '<p aria-busy="true"></p><nuvra-ui-link></nuvra-ui-link><ion-list></ion-list><img alt="" src="data:,">',
  );
  // One probe for each reason to wait: busy, a nuvra-ui or ion element that is not defined, and a
  // picture without a width.
  expect(await unfinished(page)).toEqual(['div p', 'div nuvra-ui-link', 'div ion-list', 'div img']);
});

test('it hears warnings and uncaught faults', async ({ page, allowError }) => {
  allowError(/Kaputt/);
  // Listening has to begin before show, because the script runs while the page is being set.
  const lines = watchConsole(page);
  await show(page, `<script>console.warn('Vorsicht'); throw new Error('Kaputt')</script>`);
  await expect.poll(() => lines).toEqual(['warning: Vorsicht', 'fault: Kaputt']);
});
