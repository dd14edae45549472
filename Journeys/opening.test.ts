import assert from 'node:assert/strict';
import { journey } from './harness';

journey('the app opens', {}, async ({ page }) => {
  await page.getByRole('button', { name: 'Entra' }).click();
  await page.getByLabel('Nome utente').waitFor();
});

journey('while the bank is closed nobody gets in', { faults: [{ kind: 'maintenance' }] }, async ({ page }) => {
  await page.getByText('Lavori in corso').waitFor();
});

journey('an app that is too old asks to be updated', { minimumVersion: '99.0.0' }, async ({ page }) => {
  await page.getByText("Aggiorna l'App!").waitFor();
});

journey(
  'by plain http from another device the app says what is missing, and asks the bank nothing',
  {},
  async ({ page, bank, url }) => {
    const address = 'http://bank.example/';
    await page.route(`${address}**`, async (route) => {
      const { pathname } = new URL(route.request().url());
      await route.fulfill({ response: await route.fetch({ url: url + pathname }) });
    });
    await page.waitForLoadState('networkidle');
    bank.counts = {};
    await page.goto(address, { waitUntil: 'networkidle' });
    await page.getByText('solo da un indirizzo sicuro').waitFor();
    assert.deepEqual(bank.counts, {});
  },
);
