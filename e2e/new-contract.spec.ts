/*
 * Checks how a customer with a contract waiting for confirmation proves it is theirs by giving the
 * postcode of the place. Each test signs in as the same pending customer, picks a place from the
 * suggestions and sends it; they differ in what comes back: a wrong postcode, an error without a
 * usable message, or no answer at all.
 */
import { loseAnswer } from './sent';
import { chooseCustomer, openApp } from './sign-in';
import { expect, test } from './test';

test('a customer confirms a contract signed on the web, and sees it', async ({ page, allowError }) => {
  allowError(/Failed to validate Location/);
  await page.goto('/');
  await chooseCustomer(page, 'pending');
  await expect(page.getByText('Freischaltung Ihres neuen Vertrags')).toBeVisible();
  // the first question arrives with it, and each sheet takes the focus once it stands
  await expect(page.locator('ion-modal[data-phase="open"]')).toHaveCount(2);
  const field = page.getByRole('textbox', { name: 'Postleitzahl, Ort' });
  const send = page.getByRole('button', { name: 'Absenden' });
  // Typing alone does not enable the button; a suggestion has to be picked. An added letter makes
  // the choice invalid, and removing it makes it valid again. The field is emptied first, since
  // the second call finds the refused postcode in it.
  const choose = async (zipCode: string) => {
    await field.fill('');
    await field.pressSequentially(zipCode);
    await expect(send).toBeDisabled();
    await page.getByRole('button', { name: new RegExp(`^${zipCode} `) }).click();
    await field.press('End');
    await field.press('x');
    await expect(send).toBeDisabled();
    await field.press('Backspace');
    await send.click();
  };
  await choose('14467');
  await expect(page.getByText('Die Eingabe Ihrer Postleitzahl war leider nicht korrekt.')).toBeVisible();
  await choose('04109');
  await page.getByRole('button', { name: 'Weiter zu Reri Nuvra' }).click();
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
});

test('a cleared postcode is not sent, and a refusal without words is told all the same', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/Failed to validate Location/);
  await openApp(page);
  await chooseCustomer(page, 'pending');
  const field = page.getByRole('textbox', { name: 'Postleitzahl, Ort' });
  const send = page.getByRole('button', { name: 'Absenden' });
  const choose = async () => {
    await field.fill('04109');
    await page.getByRole('button', { name: '04109 Leipzig' }).click();
    await expect(send).toBeEnabled();
  };
  await choose();
  await field.click();
  // The button inside the field clears it, and the place chosen before must go with the text, or
  // the old one could still be sent.
  await page.getByTestId('location').getByRole('button').click();
  await expect(field).toHaveValue('');
  await expect(send).toBeDisabled();

  await choose();
  // The body is a web page and holds no message to show, so the general one has to appear.
  await control.answer({ method: 'POST', path: '/autoregistration/v1', status: 500, body: '<html>Error</html>' });
  await send.click();
  await expect(page.getByRole('alert').filter({ hasText: 'Es ist ein Fehler aufgetreten.' })).toBeVisible();
});

test('a contract whose confirmation got lost is told as added once it waits no more', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/autoregistration/);
  await openApp(page);
  await chooseCustomer(page, 'pending');
  await page.getByRole('textbox', { name: 'Postleitzahl, Ort' }).fill('04109');
  await page.getByRole('button', { name: '04109 Leipzig' }).click();
  await loseAnswer(page, '/autoregistration/v1');
  const waiting = [{ autoregId: '88213', crsId: '400990152' }];
  // Two more answers still list the contract as waiting, so the app has to ask again until it is
  // gone from the list. Both this and the lost answer must be set up before the button is pressed.
  await control.answer({ method: 'GET', path: '/autoregistration/v1', body: waiting, times: 2 });
  await page.getByRole('button', { name: 'Absenden' }).click();
  await page.getByRole('button', { name: 'Weiter zu Reri Nuvra' }).click();
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
});
