import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';
import { Workbook } from 'exceljs';
import type { Page } from 'playwright-core';
import { journey } from './harness';
import { activateToken, enter } from './steps';

async function openMovements(page: Page, tab: 'CONTI' | 'CARTE'): Promise<void> {
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByText(tab, { exact: true }).click();
  await page.getByRole('button', { name: 'Vedi tutti: I tuoi movimenti' }).click();
  await page.getByRole('button', { name: 'Filtra la lista' }).waitFor();
}

async function download(page: Page, format: 'Excel' | 'PDF'): Promise<string> {
  await page.getByRole('button', { name: 'Scarica la lista' }).click();
  await page.getByRole('radio', { name: format }).click();
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Scarica', exact: true }).click(),
  ]);
  return file.path();
}

/** Returns the texts of a PDF file, one per line. */
const readPdf = (path: string): string =>
  Array.from(readFileSync(path, 'latin1').matchAll(/stream\r?\n(.*?)endstream/gs), ([, content = '']) => {
    const bytes = Buffer.from(content, 'latin1');
    const drawn = bytes[0] === 0x78 ? inflateSync(bytes).toString('latin1') : '';
    return Array.from(drawn.matchAll(/\((.*)\) Tj/g), ([, text = '']) => text).join('\n');
  }).join('\n');

const now = '2026-03-10T12:00:00+01:00';

journey('a customer filters movements, and exports them to Excel and PDF', { now }, async ({ page, bank }) => {
  await enter(page, 'paolo.riva');
  await activateToken(page, bank);
  await openMovements(page, 'CONTI');

  await page.getByRole('button', { name: 'Filtra la lista' }).click();
  await page.getByRole('radio', { name: 'Solo entrate' }).click();
  await page.getByRole('button', { name: 'Mostra risultati' }).click();
  await page.getByText('PAGAMENTO TRAMITE P.O.S.').locator('visible=true').first().waitFor({ state: 'detached' });

  const book = new Workbook();
  await book.xlsx.readFile(await download(page, 'Excel'));
  const rows = (book.worksheets[0]?.getSheetValues() ?? [])
    .slice(5)
    .map((row) => (Array.isArray(row) ? row.slice(1) : []));
  assert.deepEqual(rows[0], ['Data', 'Movimento', 'Importo']);
  assert.deepEqual(rows[1], ['27/02/2026', 'ACCREDITO STIPENDIO/PENSIONE ( Stipendio febbraio 2026 )', '2.318,00 €']);
  assert.ok(rows.slice(1).every(([, , amount]) => !String(amount).startsWith('-')));

  await page.getByRole('button', { name: 'Indietro' }).click();
  await openMovements(page, 'CARTE');
  await page.getByRole('button', { name: 'Filtra la lista' }).click();
  await page.getByLabel('Imp. minimo (€)').fill('10');
  await page.getByLabel('Imp. massimo (€)').fill('50');
  await page.getByRole('button', { name: 'Mostra risultati' }).click();
  const text = readPdf(await download(page, 'PDF'));
  assert.match(text, /CARTA ZYNERA .*\nDisponibilit.*\nMovimenti da 10,00 .* a 50,00/);
  assert.match(text, /Pagina 1 di 1/);
});

journey('after going back, the list contains newly booked movements', { now }, async ({ page, bank, url }) => {
  await enter(page, 'paolo.riva');
  await activateToken(page, bank);
  await openMovements(page, 'CONTI');
  await page.getByRole('button', { name: 'Estratto conto e documenti' }).click();
  const dossierNumber = bank.find('paolo.riva')?.accounts[0]?.dossierNumber;
  const body = JSON.stringify({ dossierNumber, cents: -10_000, text: 'Officina Brenna' });
  await fetch(`${url}/sandbox/movements`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
  await page.goBack();
  await page.getByText('Officina Brenna').locator('visible=true').waitFor();
  await page.getByText('3.382,16 €').locator('visible=true').first().waitFor();

  // The customer leaves the accounts page while it is scrolling. After going back, the button "Tutti i movimenti" has
  // to be visible as before.
  await page.goBack();
  const isButtonThere = () =>
    page.waitForFunction(() => {
      const button = [...document.querySelectorAll('button')].find((one) => one.innerText === 'Tutti i movimenti');
      return button && button.checkVisibility() && button.getBoundingClientRect().bottom < innerHeight - 60;
    });
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 400);
  await isButtonThere();
  await page.mouse.wheel(0, -40);
  // Sends the click directly to the button: the mouse would miss it, because the page is still scrolling.
  await page.getByRole('button', { name: 'Vedi tutti: I tuoi movimenti' }).dispatchEvent('click');
  await page.getByRole('button', { name: 'Filtra la lista' }).waitFor();
  await page.goBack();
  await isButtonThere();
});
