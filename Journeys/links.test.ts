import assert from 'node:assert/strict';
import type { Download, Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';
import { journey } from './harness';
import { tryPassword, typeCode } from './steps';

async function follow(page: Page, bank: Bank, link: string, username: string): Promise<void> {
  await page.goto(new URL(link, page.url()).href);
  await page.getByLabel('Nome utente').fill(username);
  await tryPassword(page);
  await typeCode(page, bank);
}

journey('after the login, a link opens its screen for the customer’s only card in use', {}, async ({ page, bank }) => {
  await follow(page, bank, '/CreditCardTransactionHistory', 'dario.luce');
  await page.getByText('Movimenti della carta').waitFor();
  await page.getByText('Forno Bellavista').first().waitFor();
});

journey('after a link, a customer with several cards chooses one', {}, async ({ page, bank }) => {
  await follow(page, bank, '/CreditCardTransactionHistory', 'carla.riva');
  await page.getByText('Scegli il prodotto').waitFor();
  const go = page.getByRole('button', { name: 'Avanti' });
  assert.equal(await go.isDisabled(), true);
  await page.getByRole('radio', { name: /CARTA VIAGGI \*{4} \d{4}/ }).click();
  await go.click();
  await page.getByText('Movimenti della carta').waitFor();
});

journey('a web page of the bank opens in the app and can offer documents', {}, async ({ page, url }) => {
  const open = (path: string) => page.goto(`${url}/WebView?url=${url}/prova/${path}`);
  const inside = page.frameLocator('iframe');
  const nameOf = async (saved: Promise<Download>) => (await saved).suggestedFilename();

  await open('aiuto');
  await inside.getByText('dint-session-id').waitFor();
  assert.equal(await inside.getByText('Intestazione del sito').count(), 0, 'the site’s header is gone');
  const statement = nameOf(page.waitForEvent('download'));
  await inside.getByText('Scarica l’estratto').click();
  assert.equal(await statement, 'estratto.pdf');

  const summary = nameOf(page.waitForEvent('download'));
  await open('riepilogo');
  await inside.getByRole('button').click();
  assert.equal(await summary, 'documento.pdf');

  const contract = nameOf(page.waitForEvent('download'));
  await open('contratto');
  assert.equal(await contract, 'contratto.pdf');

  await open('avanti');
  await inside.getByText('R&D 100%').waitFor();

  await open('dispositivo');
  await inside.getByRole('button').click();
  await inside.getByText(/[\da-f]{64}/).waitFor();
});

journey('a web page that failed to load can be retried', {}, async ({ page, url }) => {
  await page.route(
    ({ pathname }) => pathname === '/prova/aiuto',
    (route) => route.abort(),
    { times: 1 },
  );
  await page.goto(`${url}/WebView?url=${url}/prova/aiuto`);
  await page.getByText('Si è verificato un problema nel caricamento della pagina').waitFor();
  await page.getByRole('button', { name: 'Riprova' }).click();
  await page.frameLocator('iframe').getByText('dint-session-id').waitFor();
});

journey('a redirect to another site opens in a new tab, and the app says so', {}, async ({ page, url }) => {
  await page.context().route('https://partner.example/**', (route) => route.fulfill({ body: 'Partner' }));
  const tab = page.context().waitForEvent('page');
  await page.goto(`${url}/WebView?url=${url}/prova/altrove`);
  await (await tab).waitForURL('https://partner.example/offerta');
  await page.getByText('Questa pagina si apre in una scheda a parte').waitFor();
});

journey('other sites can’t show the app inside their pages', {}, async ({ page, url }) => {
  const answer = await page.goto(url);
  assert.match(answer?.headers()['content-security-policy'] ?? '', /frame-ancestors 'none'/);
});

journey('another site’s page opens in a new tab, without the app’s cookies', {}, async ({ page, url }) => {
  await page.context().route('https://partner.example/**', (route) => route.fulfill({ body: 'Partner' }));
  const tab = page.context().waitForEvent('page');
  await page.goto(`${url}/WebView?url=https://partner.example/offerta`);
  const stranger = await tab;
  await stranger.waitForURL('https://partner.example/offerta');
  assert.equal(await stranger.evaluate(() => window.opener), null);
  assert.equal(await stranger.evaluate(() => document.cookie), '');
});
