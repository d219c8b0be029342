/*
 * Sends each change of the table into three refusals and then lets it through, checking that the
 * form keeps what was typed until the change is saved. After visit has reached the form, hold
 * catches the requests, and send presses the button and hands the caught request to the answer of
 * that try. The held requests and the collected bodies run through all tries of a test, so their
 * order matters. The invoice at once is tested apart, with one try per refusal.
 */
import type { Page, Route } from '@playwright/test';
import { type Change, changes } from './changes';
import { button, field, shown } from '../find';
import { findScreen } from './find-screen';
import { flaws, soon, unfinished } from './inspect';
import { expect, test } from '../test';
import { loggedFailure, troubles } from './troubles';
import { expectData, leave, rootOf, type Step, visit } from './walk';

test.use({ viewport: { width: 320, height: 568 }, actionTimeout: 20_000 });

const refusals = [
  { name: 'the backend refuses', answer: troubles.refusal },
  { name: 'the connection breaks', answer: (route: Route) => route.abort() },
  { name: 'a gateway answers with a page', answer: troubles.webPage },
];

/** An answer that got lost is looked up for some seconds. */
const told = { timeout: 30_000 };

const busy = (page: Page) => page.locator('[aria-busy=true], nuvra-ui-preloader-squares').filter({ visible: true });

/** Holds back each such request; the function gives the next one. */
async function hold(page: Page, request: Change['request']): Promise<() => Promise<Route>> {
  const [method, path] = request.split(' ') as [string, string];
  const held: Route[] = [];
  // The path is compared by its end, so 'POST /produceInvoice' fits on any host. Requests to the
  // same path with another method go on to the network.
  await page.route(
    ({ pathname }) => pathname.endsWith(path),
    (route) => (route.request().method() === method ? held.push(route) : route.continue()),
  );
  // Taking the request out leaves the list empty for the next try. Were one press to send two
  // requests, the length would not stay at 1 and this or the next try would fail.
  return async () => {
    await expect.poll(() => held, { ...soon, message: request }).toHaveLength(1);
    return held.pop()!;
  };
}

async function expectTold(page: Page, { text, inForm }: NonNullable<Change['refused']>): Promise<void> {
  if (inForm) return expect(shown(page, text).first()).toBeVisible(told);
  // Escape waits until the sheet is fully open, and the sheet must be gone before the form can be
  // used again.
  const sheet = page.locator('ion-modal', { hasText: text });
  await expect(sheet).toHaveAttribute('data-phase', 'open', told);
  await sheet.press('Escape');
  await expect(sheet).toHaveCount(0);
}

for (const change of changes) {
  const { area, stop } = findScreen(...change.form);
  const typed = Object.entries(change.typed ?? {});

  test(`${change.name} stays in its form until it is saved: ${area.name}`, async ({ page, control, allowError }) => {
    test.slow();
    allowError(loggedFailure);
    const phone = { page, control };
    const here = rootOf(page, stop.screen);
    const take = async (steps: Step[] = []) => {
      for (const step of steps) await step({ ...phone, here });
    };
    await visit(phone, area, stop);
    await expectData(page, stop.screen);
    // Nothing may still be loading here, or the sign of waiting that send looks for could stem
    // from the visit.
    await expect(busy(page)).toHaveCount(0);
    await take(change.begin);
    for (const [name, text] of typed) await field(here, name).first().fill(text);
    await take(change.complete);

    const nextRequest = await hold(page, change.request);
    const bodies: unknown[] = [];
    const send = async (answer: (route: Route) => Promise<void>) => {
      // The request stays unanswered until the sign of waiting has been seen; a quick answer could
      // otherwise remove it too early.
      await button(here, change.button).click();
      const route = await nextRequest();
      bodies.push(route.request().postDataJSON());
      await expect(busy(page).first()).toBeVisible();
      await answer(route);
    };

    for (const { name, answer } of refusals)
      await test.step(name, async () => {
        await send(answer);
        if (change.refused) await expectTold(page, change.refused);
        // This wait comes first because a count of 0 for the saved text would also hold while the
        // answer is still under way.
        await expect(busy(page)).toHaveCount(0, told);
        await expect(shown(page, change.saved)).toHaveCount(0);
        for (const [label, text] of typed) await expect(field(here, label).first()).toHaveValue(text);
        await take(change.unchanged);
      });

    await send((route) => route.continue());
    await expect(shown(page, change.saved).first()).toBeVisible();
    // Three refusals and the final try give four bodies, all equal to the first.
    expect(bodies).toEqual(bodies.map(() => bodies[0]));
    if (change.body) expect(bodies).toMatchObject(bodies.map(() => change.body));
    // the tour saves little, so it does not come by here
    await expect.poll(() => unfinished(page), soon).toEqual([]);
    expect(await flaws(page)).toEqual([]);
    await take(change.changed);
  });
}

// It has no form and no second try: the sheet of a saved reading asks for it.
for (const { name, answer } of refusals)
  test(`no invoice is promised at once when ${name}`, async ({ page, control, allowError }) => {
    allowError(loggedFailure);
    const phone = { page, control };
    const { area, stop } = findScreen('a company (business)', 'invoice at once');
    // This stands before the visit, as the last step of the visit saves the reading that sets off
    // the request.
    const nextRequest = await hold(page, 'POST /produceInvoice');
    await visit(phone, area, stop);
    const sheet = rootOf(page, stop.screen);
    await expect(sheet).toContainText('Ihre Rechnung wird erstellt');
    await answer(await nextRequest());
    await expect(sheet).toContainText('Rechnungserstellung war nicht möglich');
    // The reading of 226000 typed on the way here stays on the sheet although the invoice failed.
    await expect(sheet).toContainText('226.000 kWh');
    await expect(shown(sheet, 'Zur Rechnung')).toHaveCount(0);
    await leave(page, stop.screen);
  });
