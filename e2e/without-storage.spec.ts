import { expect, test } from './test';

test.use({ firstStart: true }); // else the app's storage would be written to before

test('where the browser refuses storage, as in a preview’s frame, a modal opens and a form is sent', async ({
  page,
}) => {
  // a page in a sandbox has no origin, so that all its files come from another one
  await page.route('**', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, headers: { ...response.headers(), 'access-control-allow-origin': '*' } });
  });
  await page.route('/page.html', (route) =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      headers: { 'content-security-policy': 'sandbox allow-forms allow-scripts' },
      body: `<script type="module" src="/nuvra-ui/nuvra-ui.esm.js"></script>
        <nuvra-ui-modal cookie-name-on-close="seen" close-button-text="Schließen"><p>Neu für Sie</p></nuvra-ui-modal>
        <nuvra-ui-form><nuvra-ui-button input-type="submit" text="Senden"></nuvra-ui-button></nuvra-ui-form>`,
    }),
  );
  await page.goto('/page.html');
  await expect(page.getByText('Neu für Sie')).toBeVisible();
  await page.getByRole('button', { name: 'Schließen' }).click();
  await expect(page.getByText('Neu für Sie')).toBeHidden();
  const sent = page
    .locator('nuvra-ui-form')
    .evaluate((form) => new Promise<void>((resolve) => form.addEventListener('formSubmit', () => resolve())));
  await page.getByRole('button', { name: 'Senden' }).click();
  await sent;
});
