import type { Page } from '@playwright/test';
import { day, german } from '../sandbox/day';
import { amountField, shown, tab } from './find';
import { loseAnswer, reports, sentTo } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

async function openPrepayments(page: Page, customer: string): Promise<void> {
  await startAs(page, customer);
  await tab(page, 'Abschlag').click();
}

const submit = (page: Page) => page.getByRole('button', { name: 'Abschlag anpassen' });
const paymentDate = (page: Page) => page.getByRole('textbox', { name: 'Zahlungstermin' });
const stay = (page: Page) => page.getByText('Auf der Abschlag-Seite bleiben').click();

test.describe('on the newer platform', () => {
  test('a customer changes the amount within the limits, by field and by slider', async ({ page, control }) => {
    const limits = { billingplanlimitcheck: { minValue: 12.4, maxValue: 250.9 } };
    await control.customer('nx', { nx: [{ resources: { ...limits, billingplansV2: [{ nextAmount: 85.5 }] } }] });
    await control.remoteConfig('validFromDateRange', 21);
    await openPrepayments(page, 'nx');
    await expect(shown(page, 'Aktueller Abschlag: 85,50 €')).toBeVisible();
    const slider = page.getByRole('slider');
    await expect(slider).toHaveAttribute('aria-valuetext', '86');
    await expect(amountField(page)).toHaveValue('85');

    await amountField(page).fill('12');
    await expect(shown(page, 'Der Betrag muss größer gleich 13 € sein.')).toBeVisible();
    await expect(submit(page)).toBeDisabled();
    await amountField(page).fill('251');
    await expect(shown(page, 'Der Betrag muss kleiner gleich 250 € sein.')).toBeVisible();
    await amountField(page).fill('120');
    await amountField(page).pressSequentially(',5');
    await amountField(page).blur();
    await expect(amountField(page)).toHaveValue('120');
    await expect(slider).toHaveAttribute('aria-valuetext', '120');
    await slider.press('ArrowRight');
    await slider.press('ArrowRight');
    await expect(amountField(page)).toHaveValue('122');

    await loseAnswer(page, 'billingplansV2');
    await submit(page).dblclick();
    await expect(shown(page, 'Wir haben Ihren Abschlag auf 122 € geändert.')).toBeVisible();
    await expect(shown(page, 'Meine Online Kommunikation')).toBeVisible();
    await stay(page);
    await expect(shown(page, 'Aktueller Abschlag: 122 €')).toBeVisible();
    await expect(submit(page)).toBeDisabled();
    expect(await sentTo(control, 'billingplansV2')).toEqual([{ newAmount: '122', validFrom: day(21) }]);
  });

  test('a customer moves the due day, at the second try', async ({ page, control, allowError }) => {
    allowError(/Failed to save the new due date/);
    await openPrepayments(page, 'nx');
    await page.getByText('Fälligkeit bearbeiten').dblclick();
    const save = page.getByRole('button', { name: 'Speichern' });
    const choose = async (dayOfMonth: string) => {
      await page.getByRole('combobox').click();
      await page.getByRole('option', { name: dayOfMonth }).click();
    };
    await choose('15');
    await expect(save).toBeDisabled();
    await choose('05');
    await control.answer({ method: 'PUT', path: 'billingplansV2', status: 500 });
    await save.click();
    await expect(shown(page, 'Leider konnte Ihr Fälligkeitsdatum nicht angepasst werden')).toBeVisible();
    await page.locator('error-modal nuvra-ui-button').click();
    await save.click();
    await expect(shown(page, 'vom 15. auf den 5. des Monats geändert')).toBeVisible();
    await stay(page);
    await expect(shown(page, 'Jeden 5. eines Monats')).toBeVisible();
    expect((await sentTo(control, 'billingplansV2')).at(-1)).toEqual({ dayOfMonth: '05', validFrom: day(14) });
  });

  test('a fresh reading brings a recommendation, and the deductions unfold', async ({ page }) => {
    await openPrepayments(page, 'landlord');
    await expect(shown(page, /empfehlen wir, Ihren Abschlag auf \d+ € zu erhöhen/)).toBeVisible();
    const deductions = page.locator('deductions').getByRole('button');
    await expect(deductions).toHaveCount(3);
    await shown(page, 'mehr anzeigen (9)').click();
    await deductions.nth(1).click();
    await deductions.nth(4).click();
    await expect(page.locator('#deductionAccordionElement4')).toContainText(/Betrag:\s\d+,00 €\s*Status:\sOffen/);
    await shown(page, 'weniger anzeigen').click();
    await shown(page, 'mehr anzeigen').click();
    await expect(deductions.nth(1)).toHaveAttribute('aria-expanded', 'true');
    await expect(deductions.nth(4)).toHaveAttribute('aria-expanded', 'false');
  });

  test('a deduction on the dashboard leads to its pane, and shows a changed amount afterwards', async ({ page }) => {
    await openPrepayments(page, 'nx');
    await amountField(page).fill('123');
    await submit(page).click();
    await page.getByRole('button', { name: 'Zur Startseite' }).click();
    const tile = page.locator('app-payment-tile');
    await expect(tile).toContainText('123,00 €');
    const next = tile.locator('.swiper-slide-active');
    const [date] = /\d\d\.\d\d\.\d{4}/.exec(await next.innerText())!;
    await next.click();
    const pane = page.locator('deductions').getByRole('button', { expanded: true });
    await expect(pane).toHaveText(`am ${date} fällig`);
    await expect(pane).toBeInViewport();
  });
});

test('a change is reported once, with the difference to the cent', async ({ page, control }) => {
  await control.customer('nx', { nx: [{ resources: { billingplansV2: [{ nextAmount: 85.1 }] } }] });
  await startAs(page, 'nx', { reports: true });
  await tab(page, 'Abschlag').click();
  await submit(page).dblclick();
  await stay(page);
  const id = 'billing plan change';
  const ids = { category: 'conversion', journey_id: id, tool_id: id, element_id: id, step_id: id };
  await expect
    .poll(() => reports(control, id))
    .toEqual([{ name: 'submit', params: { ...ids, amount_change: 'yes', schedule_change: 'yes', difference: 0.1 } }]);
  expect(await sentTo(control, 'billingplansV2')).toEqual([{ newAmount: 85, validFrom: day(14) }]);
});

test.describe('on the older backend', () => {
  test('a customer sees how the year would end, and changes the amount from a later month', async ({
    page,
    control,
  }) => {
    await openPrepayments(page, 'arrears');
    const suggested = /auf (\d+) €/.exec(await shown(page, 'AbschlagsCheck: Aufgrund').innerText())![1]!;
    await expect(shown(page, 'Voraussichtliche Nachzahlung')).toBeVisible();
    await expect(shown(page, 'Schade.')).toBeVisible();
    await expect(submit(page)).toBeDisabled();
    await amountField(page).fill(suggested);
    await expect(shown(page, 'Super.')).toBeVisible();
    await amountField(page).fill('200');
    await expect(shown(page, 'Voraussichtliches Guthaben')).toBeVisible();
    await page.getByRole('combobox').click();
    const later = page.getByRole('option').nth(1);
    const date = await later.evaluate((option: HTMLOptionElement) => option.label);
    await later.click();
    await submit(page).dblclick();
    await expect(shown(page, `Ihr neuer Abschlag von 200 € gilt ab dem ${date}`)).toBeVisible();
    await expect(shown(page, /^ca\. [\d.]+,\d\d € Guthaben$/)).toBeVisible();
    await stay(page);
    await expect(amountField(page)).toHaveValue('200');
    const validFrom = date.split('.').reverse().join('-');
    expect(await sentTo(control, 'changeamount')).toEqual([{ newAmount: '200', validFrom, crsId: '400733105' }]);
  });

  test('a payment date without an amount moves the due day', async ({ page, control }) => {
    await openPrepayments(page, 'arrears');
    await amountField(page).fill('');
    await expect(submit(page)).toBeDisabled();
    await paymentDate(page).fill(german(day(3)));
    await expect(page.getByRole('combobox')).toHaveText(german(day(3)));
    await paymentDate(page).fill(german(day(-1)));
    await expect(page.getByRole('combobox')).not.toHaveText(german(day(3)));
    await expect(shown(page, 'Bitte geben Sie ein Datum ab heute an.')).toBeVisible();
    await expect(submit(page)).toBeDisabled();
    await paymentDate(page).fill('01.01.6020');
    await expect(page.getByRole('combobox')).toHaveText('01.01.6020');
    await expect(submit(page)).toBeDisabled();
    await paymentDate(page).fill(german(day(9)));
    await page.keyboard.press('Escape');
    // the list is about a new amount, and changes nothing here
    await page.getByRole('combobox').click();
    await page.getByRole('option').first().click();
    await submit(page).click();
    const dayOfMonth = Number(day(9).slice(8));
    await expect(shown(page, `Fälligkeitsdatum auf den ${dayOfMonth}. des Monats`)).toBeVisible();
    await stay(page);
    expect(await sentTo(control, 'changedueday')).toEqual([{ dayOfMonth, crsId: '400733105', validFrom: day(9) }]);
  });

  test('who could not be told what may be changed can ask again', async ({ page, control, allowError }) => {
    allowError(/permissions.service/);
    await control.answer({ method: 'GET', path: 'billingplanPermissions_v2', status: 500 });
    await openPrepayments(page, 'legacy');
    await page.locator('app-legacy-prepayments app-error-card nuvra-ui-link').click();
    await expect(submit(page)).toBeVisible();
  });

  for (const [infoCodeOfDisallowance, text] of [
    ['ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_MESSAGE_BP_JVL', 'vereinbarten Jahresvorausleistung'],
    ['NEW', 'Sie können Ihren Abschlag derzeit leider nicht online ändern.'],
  ] as const)
    test(`the refusal ${infoCodeOfDisallowance} is told in place of the form`, async ({ page, control }) => {
      const billingplanPermissions_v2 = { allowChange: false, infoCodeOfDisallowance };
      await control.customer('legacy', { legacy: [{ resources: { billingplanPermissions_v2 } }] });
      await openPrepayments(page, 'legacy');
      await expect(shown(page, text)).toBeVisible();
      await expect(submit(page)).toBeHidden();
    });
});
