import type { Page, Route } from '@playwright/test';
import { shown, tab } from '../find';
import { findScreen } from './find-screen';
import { slipsOn, unfinished } from './inspect';
import { expect, test } from '../test';
import { loggedFailure, troubles } from './troubles';
import { approach, enter, leave, rootOf, type Screen } from './walk';

type Trouble = (route: Route) => Promise<void>;
/** What a screen says without its data; it may depend on what came instead. */
type Saying = string | ((trouble: Trouble) => string) | typeof waits;
/** A screen as the table of screens names it, and what it says, if it says anything. */
type Row = [area: string, screen: string, says?: Saying];

/** One sitting of the first row's customer, during which some loads go wrong. */
interface Outage {
  name: string;
  /** Their paths. */
  loads: RegExp;
  rows: Row[];
}

/** The screen keeps its placeholders until a later load succeeds. */
const waits = Symbol('waits');
const loadError = 'Leider ist ein Fehler beim Laden';

/** Of an account without bank accounts the newer platform may send no list at all. */
const nxBankDetails: Saying = (trouble) =>
  trouble === troubles.nothing || trouble === troubles.otherKind ? 'Aktuell überweisen Sie selbst' : loadError;

const everyScreenOf = (backend: string): Row[] => [
  [`dashboard (${backend})`, 'dashboard', loadError],
  [`dashboard (${backend})`, 'GHG premium', 'Leider ist ein Fehler aufgetreten.'],
  [`meter (${backend})`, 'meter', loadError],
  [`prepayments (${backend})`, 'prepayments', loadError],
  [`inbox (${backend})`, 'messages', loadError],
  [`inbox (${backend})`, 'invoices', loadError],
  [`more (${backend})`, 'more', backend === 'legacy' ? waits : undefined],
  [`bank details (${backend})`, 'bank details', backend === 'nx' ? nxBankDetails : loadError],
  [`profile (${backend})`, 'profile', backend === 'legacy' ? waits : undefined],
  [`contract (${backend})`, 'contract', loadError],
  [`joining a bundle (${backend})`, 'advantages', 'Bis zu 120€ Rabatt jährlich'],
  [`joining a bundle (${backend})`, 'choose a contract', 'Fehler beim Laden der Verträge'],
];

const outages: Outage[] = [
  { name: 'all of the newer platform', loads: /\/contracts\/\d+\/|\/campaign/, rows: everyScreenOf('nx') },
  {
    name: 'all of the older backend',
    loads: /\/custrefsigns\/v1\/|\/privateconsumptions\/|\/(userdata|mfa)$/,
    rows: everyScreenOf('legacy'),
  },
  {
    name: 'the details on the newer platform',
    loads:
      /\/(billingplanlimitcheck|billingplanRecommendations|case|prefcommchannel|meters|contacts|tariffs|billingaddresses)$/,
    rows: [
      ['prepayments (nx)', 'prepayments', 'Aktueller Abschlag: 78 €'],
      ['inbox (nx)', 'messages', 'Ihr Kommunikationsweg konnte leider nicht geladen werden.'],
      ['inbox (nx)', 'case', 'Fehler beim Laden Ihres Anliegens'],
      ['inbox (nx)', 'reading correction', loadError],
      ['profile (nx)', 'consents'],
      ['contract (nx)', 'contract', loadError],
      ['contract (nx)', 'addresses'],
    ],
  },
  {
    name: 'the details on the older backend',
    loads: /\/(meterhistory|billingplanPermissions_v2|forecast_v2|privateconsumption_v2|vorteile)$/,
    rows: [
      ['meter (legacy)', 'meter', loadError],
      ['prepayments (legacy)', 'prepayments'],
      ['contract (legacy)', 'contract'],
      ['benefits (legacy)', 'offers'],
    ],
  },
  { name: 'an offer', loads: /\/vorteile\/\d+$/, rows: [['benefits (nx)', 'offer']] },
  {
    name: 'the offer of instalments',
    loads: /\/installmentPlanOffer$/,
    rows: [['instalments (arrears)', 'rate', 'Es ist ein Fehler aufgetreten.']],
  },
  {
    name: 'the preview of instalments',
    loads: /\/installmentPlanOfferInstallments$/,
    rows: [['instalments (arrears)', 'preview', 'Es ist ein Fehler aufgetreten.']],
  },
];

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

/** Answers the loads from now on, and counts them. */
async function disturb(page: Page, loads: RegExp, trouble: Trouble) {
  const count = { asked: 0, open: 0 };
  await page.route(
    ({ pathname }) => loads.test(pathname),
    async (route) => {
      count.asked++;
      count.open++;
      await trouble(route);
      count.open--;
    },
  );
  return count;
}

for (const { name, loads, rows } of outages)
  for (const { what, trouble, fails } of answers)
    test(`each screen stays in order and can be left when the answer for ${name} ${what}`, async ({
      page,
      control,
      allowError,
    }) => {
      test.setTimeout(180_000); // a dozen screens, perhaps on a busy machine
      allowError(loggedFailure);
      const phone = { page, control };
      const count = await disturb(page, loads, trouble);
      const visits = rows.map(([area, screen, says]) => ({ ...findScreen(area, screen), says }));
      await enter(phone, visits[0]!.area);

      let behind: Screen[] = [];
      const goAlong = async (way: Screen[]) => {
        for (const screen of behind.toReversed()) if (!way.includes(screen)) await leave(page, screen);
        for (const [index, screen] of way.entries())
          if (!behind.includes(screen)) await approach(phone, { screen, way: way.slice(0, index + 1) });
        behind = way;
      };

      for (const { stop, says } of visits)
        await test.step(stop.screen.name, async () => {
          await goAlong(stop.way);
          const text = typeof says === 'function' ? says(trouble) : says;
          if (fails && typeof text === 'string')
            await expect.soft(shown(rootOf(page, stop.screen), text).first()).toBeVisible();
          await expect.poll(() => count.open).toBe(0);
          if (says !== waits)
            await expect.soft.poll(() => unfinished(page), `"${stop.screen.name}" waits no more`).toEqual([]);
          expect.soft(await slipsOn(page), `"${stop.screen.name}" shows no slip`).toEqual([]);
        });

      await goAlong([]);
      await tab(page, 'Startseite').click();
      await expect(page.getByTestId('greeting')).toBeVisible();
      expect(count.asked).toBeGreaterThan(0);
      await page.unrouteAll({ behavior: 'ignoreErrors' });
    });
