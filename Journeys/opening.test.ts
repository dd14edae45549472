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
