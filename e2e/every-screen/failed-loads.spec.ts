/*
 * Walks through the screens of each outage while its loads get a wrong answer, once for each kind
 * of answer, and checks that no screen is left waiting or shows a slip. `disturb` answers in the
 * backend's place and keeps count, so that a test can tell whether a load was asked for and
 * whether its answers are out. One disturbance spans the whole walk; a row with loads of its own
 * adds a second one for its screen alone.
 */
import type { Page, Route } from '@playwright/test';
import { shown, tab } from '../find';
import { findScreen } from './find-screen';
import { slipsOn, soon, unfinished } from './inspect';
import { outages } from './outages';
import { expect, test } from '../test';
import { loggedFailure, type Trouble, troubles } from './troubles';
import { enter, rootOf, Walker } from './walk';

test.use({ actionTimeout: 20_000 });

/** An answer of the right kind is shown for what it holds; any other is a failed load. */
const answers = [
  { what: 'is refused', trouble: troubles.refusal, fails: true },
  { what: 'is a web page', trouble: troubles.webPage, fails: true },
  { what: 'is null', trouble: troubles.nothing, fails: true },
  { what: 'is a record for a list, or the reverse', trouble: troubles.otherKind, fails: true },
  { what: 'has null for each member', trouble: troubles.nullMembers, fails: false },
  { what: 'has null for each value', trouble: troubles.nullValues, fails: false },
  { what: 'lacks all values', trouble: troubles.missingValues, fails: false },
];

/** Answers the loads in the backend's place until it is ended. */
async function disturb(page: Page, loads: string[], trouble: Trouble) {
  // A load is matched at the end of the path, without the query, and may itself be a pattern.
  const isFor = (load: string, { pathname }: URL) => new RegExp(`/${load}$`).test(pathname);
  const isDisturbed = (url: URL) => loads.some((load) => isFor(load, url));
  const asked: URL[] = [];
  // Counts answers still under way; the checks of a screen start only when it is back to zero.
  let open = 0;
  const answer = async (route: Route) => {
    asked.push(new URL(route.request().url()));
    open++;
    await trouble(route);
    open--;
  };
  await page.route(isDisturbed, answer);
  return {
    /** A load that nobody asks for proves nothing. */
    expectAsked: () =>
      expect.poll(() => loads.filter((load) => !asked.some((url) => isFor(load, url))), soon).toEqual([]),
    expectAnswered: () => expect.poll(() => open, soon).toBe(0),
    end: () => page.unroute(isDisturbed, answer),
  };
}

for (const { name, loads, rows } of outages)
  for (const { what, trouble, fails } of answers)
    test(`each screen stays in order and can be left when the answer for ${name} ${what}`, async ({
      page,
      control,
      allowError,
    }) => {
      test.slow();
      allowError(loggedFailure);
      const outage = await disturb(page, loads, trouble);
      const walker = new Walker({ page, control });
      // The walk begins in the area of the first row, so an outage needs at least one.
      await enter({ page, control }, findScreen(...rows[0]!.screen).area);

      for (const { screen, says, loads: ownLoads } of rows)
        await test.step(screen[1], async () => {
          const { stop } = findScreen(...screen);
          // The walk halts one step before the screen, so that the row's own disturbance is in
          // place when the last step sets off the loads.
          const before = stop.way.slice(0, -1);
          await walker.goAlong(before);
          const ownOutage = ownLoads && (await disturb(page, ownLoads, trouble));
          await walker.goAlong(stop.way);
          await ownOutage?.expectAsked();
          await Promise.all([outage.expectAnswered(), ownOutage?.expectAnswered()]);

          const text = typeof says === 'function' ? says(trouble) : says;
          // The message is expected only for answers that count as failed. Soft checks let the
          // walk go on, so one run shows the faults of all its screens.
          if (fails && text) await expect.soft(shown(rootOf(page, stop.screen), text).first()).toBeVisible();
          await expect.soft
            .poll(() => unfinished(page), { ...soon, message: `"${screen[1]}" waits no more` })
            .toEqual([]);
          expect.soft(await slipsOn(page), `"${screen[1]}" shows no slip`).toEqual([]);

          // The row's own disturbance is lifted and the last step undone, so the next row starts
          // without it.
          if (!ownOutage) return;
          await ownOutage.end();
          await walker.goAlong(before);
        });

      await walker.goAlong([]);
      await tab(page, 'Startseite').click();
      await expect(page.getByTestId('greeting')).toBeVisible();
      // Asked at the end, because the shared loads may be spread over several screens.
      await outage.expectAsked();
    });
