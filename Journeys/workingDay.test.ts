import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { Workbook } from 'exceljs';
import type { Page } from 'playwright-core';
import { formatAmount } from '../App/Utils/amounts';
import { availableOn, lineBehind, owedOn } from '../Sandbox/products';
import { holdBeforeCamera } from './camera';
import { journey } from './harness';
import { activateToken, enter, givePassword, openOperations, tryPassword } from './steps';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click();

const next = (page: Page) => press(page, 'Avanti');

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last();

/** Waits for a row or card that contains all these texts, in this order. */
const see = (page: Page, ...texts: string[]) =>
  page
    .getByRole('button', { name: new RegExp(texts.join('.*'), 's') })
    .filter({ visible: true })
    .first()
    .waitFor();

async function chooseFirst(page: Page, step: string) {
  await page.getByRole('heading', { name: step }).waitFor();
  await page.getByRole('radio').first().click();
  await next(page);
}

async function choose(page: Page, name: string, option: string) {
  await page.getByRole('combobox', { name }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
}

async function confirm(page: Page) {
  await page.getByRole('heading', { name: 'Riepilogo' }).waitFor();
  await press(page, 'Conferma con PASSWORD');
  await givePassword(page);
  await press(page, /^(Ok, |Torna ai bonifici)/);
}

async function sendMoney(page: Page) {
  await openOperations(page, 'Bonifici');
  await press(page, 'Nuovo bonifico');
  await page.getByRole('radio', { name: /Bonifico SEPA/ }).click();
  await press(page, 'Seleziona');
  await chooseFirst(page, 'Scegli il conto');
  await field(page, 'Importo').fill('250,10');
  await next(page);
  await press(page, /^Bruno Salvetti/);
  await next(page);
  await page.getByRole('radio', { name: /Istantaneo/ }).click();
  await next(page);
  await field(page, 'Causale*').fill('Regalo');
  await next(page);
  await confirm(page);
  await see(page, 'Bruno Salvetti', '250,10', 'Eseguita');
  await press(page, 'Indietro');
}

async function payTaxes(page: Page) {
  await openOperations(page, 'F23 e F24');
  await press(page, 'F24 semplificato');
  await chooseFirst(page, 'Scegli il prodotto');
  await page.getByText('Sono io il contribuente').click();
  await next(page);
  await choose(page, 'Provincia sede', 'Torino');
  await choose(page, 'Comune sede', 'Torino');
  await next(page);
  await choose(page, 'Sezione', 'ER');
  await field(page, 'Codice Tributo').fill('1001');
  await field(page, 'Anno di rif (AAAA)').fill('2026');
  await field(page, 'Importi a debito versati (€)').fill('150,35');
  await next(page);
  await next(page);
  await confirm(page);
  await see(page, '150,35', 'In esecuzione');
  await press(page, 'Indietro');
}

async function paySlipInInstalments(page: Page) {
  await openOperations(page, 'Pagamento bollettini');
  await holdBeforeCamera('18301234567890123456120010111366271000000123453896');
  await press(page, 'Bollettino premarcato');
  await chooseFirst(page, 'Scegli il prodotto');
  await page.getByText('001011136627').waitFor();
  await next(page);
  await next(page);
  await field(page, 'Cognome o ragione sociale').fill('Sala');
  await next(page);
  await field(page, 'Via, piazza...').fill('Via Roma');
  await field(page, 'N.civico').fill('12');
  await field(page, 'CAP').fill('10121');
  await next(page);
  await page.getByRole('radio', { name: /^6 rate/ }).click();
  await next(page);
  await page.getByText('124,95 €').waitFor();
  await confirm(page);
  await page.getByText('123,45 €').waitFor();
  await press(page, 'Indietro');
}

async function topUpPhone(page: Page) {
  await openOperations(page, 'Ricariche telefoniche');
  await press(page, 'Nuova ricarica telefonica');
  await chooseFirst(page, 'Scegli il prodotto');
  await press(page, 'Nuovo beneficiario');
  await page.getByRole('textbox', { name: 'Nome', exact: true }).fill('Marta');
  await page.getByRole('textbox', { name: 'Cognome' }).fill('Bianchi');
  await press(page, 'Acconsenti accesso ai contatti');
  await page.getByRole('radio', { name: 'Marta Bianchi' }).click();
  await next(page);
  await page.getByRole('radio', { name: 'TIM' }).click();
  await next(page);
  await page.getByRole('radio', { name: '10 €' }).click();
  await next(page);
  await page.getByText('10,50 €').waitFor();
  await confirm(page);
  await page.getByText('10,00 €').waitFor();
  await press(page, 'Indietro');
}

async function transferToSavings(page: Page) {
  await openOperations(page, 'Giroconti');
  await press(page, 'Giroconto');
  await chooseFirst(page, 'Scegli il prodotto');
  await page.getByRole('heading', { name: 'Scegli il conto di accredito' }).waitFor();
  await page.getByRole('radio').last().click();
  await next(page);
  await field(page, 'Importo del giroconto (€)').fill('300,05');
  await next(page);
  await page.getByRole('heading', { name: 'Scegli la causale e la data' }).waitFor();
  await next(page);
  await confirm(page);
  await see(page, 'Bianca Sala', '300,05', 'Eseguita');
  await press(page, 'Indietro');
}

async function download(page: Page, name: string | RegExp): Promise<string> {
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, name)]);
  return file.path();
}

/** Exports the list of movements to Excel, and returns each movement's day and amount. */
async function exportMovements(page: Page): Promise<string[]> {
  await press(page, 'Vedi tutti: I tuoi movimenti');
  await press(page, 'Scarica la lista');
  await page.getByRole('radio', { name: 'Excel' }).click();
  const book = new Workbook();
  await book.xlsx.readFile(await download(page, 'Scarica'));
  const rows = book.worksheets[0]?.getSheetValues().flatMap((row) => (Array.isArray(row) ? [row] : [])) ?? [];
  return rows.filter(([, day]) => /^\d/.test(String(day))).map(([, day, , amount]) => `${day} ${amount}`);
}

async function readStatement(page: Page) {
  await press(page, /^Estratto conto e/);
  const text = readFileSync(await download(page, /^Scarica: Estratto conto/), 'latin1');
  return {
    rows: Array.from(text.matchAll(/\((\S+) {3}(\S+) EUR /g), ([, day, amount]) => `${day} ${amount} €`),
    total: /Totale del periodo: (\S+) EUR/.exec(text)?.[1],
  };
}

journey(
  'after a day of payments, the home, the lists, the exported file and the statement agree',
  { now: '2027-04-26T10:00' },
  async ({ page, bank, url }) => {
    const bianca = bank.find('bianca.sala');
    const [account, , savings] = bianca?.accounts ?? [];
    const tolvena = bianca && lineBehind(bianca.lines, account);
    assert(account && savings && tolvena);
    const [before, saved, owed] = [availableOn(account), availableOn(savings), owedOn(tolvena)];
    /** Books a movement that doesn't come from the app, e.g. the salary. */
    const book = (movement: { cents: number; text: string; pending?: boolean }) =>
      fetch(`${url}/sandbox/movements`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ dossierNumber: account.dossierNumber, ...movement }),
      });

    await book({ cents: 241_300, text: 'Stipendio di aprile' });
    await enter(page, 'bianca.sala');
    await activateToken(page, bank);
    await sendMoney(page);
    await payTaxes(page);
    await paySlipInInstalments(page);
    await topUpPhone(page);
    await book({ cents: -4_215, text: 'Trattoria al Molo', pending: true });
    await transferToSavings(page);

    // Includes the fees for the transfer, the slip and the top-up. The credit line Tolvena pays the slip's amount, and
    // the account only its fee.
    const left = before + 241_300 - 25_010 - 100 - 15_035 - 150 - 1_000 - 50 - 4_215 - 30_005;
    assert.deepEqual(
      [availableOn(account), availableOn(savings), owedOn(tolvena)],
      [left, saved + 30_005, owed + 12_345],
    );
    await page.getByRole('tab', { name: 'Conti e Carte' }).click();
    await see(page, 'Conto Corrente', formatAmount(left));
    await see(page, 'Conto Deposito', formatAmount(saved + 30_005));
    await see(page, 'Trattoria al Molo', 'NON CONTABILIZZATO', '-42,15 €');
    await press(page, 'Tolvena');
    await page.getByText(`${formatAmount(owed + 12_345)} €`).waitFor();

    // By 5 May, the bank has also charged the rent, the monthly savings and Tolvena's instalment.
    bank.setNow(new Date('2027-05-05T10:00').getTime());
    bank.catchUp();
    const instalment = tolvena.payments.at(-1)?.cents ?? 0;
    const leftInMay = left - 72_000 - 15_000 - instalment;
    assert.equal(availableOn(account), leftInMay);
    await page.goto(url);
    await press(page, 'Entra');
    await tryPassword(page);
    await page.getByRole('tab', { name: 'Conti e Carte' }).click();
    await see(page, 'Conto Corrente', formatAmount(leftInMay));
    await see(page, 'Rata Tolvena', `-${formatAmount(instalment)} €`);
    const exported = await exportMovements(page);
    await press(page, 'Indietro');
    const { rows, total } = await readStatement(page);
    assert.deepEqual(rows.toSorted(), exported.filter((row) => row.includes('/04/2027')).toSorted());
    const earlier = account.movements.filter(({ at }) => at < new Date('2027-04-01T00:00').getTime());
    assert.equal(total, formatAmount(left - availableOn({ ...account, movements: earlier })));
  },
);
