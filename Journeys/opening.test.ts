import { journey } from './harness';

journey('the app opens', {}, async ({ page }) => {
  await page.getByRole('button', { name: 'Entra' }).waitFor();
});
