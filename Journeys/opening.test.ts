import assert from 'node:assert/strict';
import { journey } from './harness';

journey('the app opens', {}, async ({ page }) => {
  await page.getByRole('button', { name: 'Entra' }).click();
  await page.getByLabel('Nome utente').waitFor();
});

journey('the app shows a notice during maintenance', { faults: [{ kind: 'maintenance' }] }, async ({ page }) => {
  await page.getByText('Lavori in corso').waitFor();
});

journey('an outdated app asks the customer to update it', { minimumVersion: '99.0.0' }, async ({ page }) => {
  await page.getByText("Aggiorna l'App!").waitFor();
});

journey(
  'without https, the app asks for a secure address, and sends no request to the bank',
  {},
  async ({ page, bank, url }) => {
    const address = 'http://bank.example/';
    await page.route(`${address}**`, async (route) => {
      const { pathname } = new URL(route.request().url());
      await route.fulfill({ response: await route.fetch({ url: url + pathname }) });
    });
    await page.waitForLoadState('networkidle');
    // The secure page that the journey starts with would go on sending requests: it loads the login ahead.
    await page.goto('about:blank');
    bank.counts = {};
    await page.goto(address, { waitUntil: 'networkidle' });
    await page.getByText('solo da un indirizzo sicuro').waitFor();
    assert.deepEqual(bank.counts, {});
  },
);
