import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { formatAmount } from '../App/Utils/amounts';
import { availableOn } from '../Sandbox/products';
import { journey } from './harness';
import { activateToken, confirm, enter, next, openOperations, tryPassword } from './steps';

async function completeStep(page: Page, step: string, fillIn = async () => {}) {
  await page.getByRole('heading', { name: step }).waitFor();
  await fillIn();
  await next(page);
}

async function openHub(page: Page) {
  await openOperations(page, 'Giroconti');
  await page.getByText('I tuoi giroconti').waitFor();
}

/** Chooses the first current account as sender, the deposit account as receiver, and the amount. */
async function chooseAccounts(page: Page, amount: string) {
  await completeStep(page, 'Scegli il prodotto', () => page.getByRole('radio').first().click());
  await completeStep(page, 'Scegli il conto di accredito', () => page.getByRole('radio').last().click());
  await completeStep(page, "Scegli l'importo", () => page.getByLabel('Importo del giroconto (€)').fill(amount));
}

async function order(page: Page, outcome: 'Hai effettuato' | 'Hai richiesto') {
  await page.getByRole('heading', { name: 'Riepilogo' }).waitFor();
  await confirm(page);
  await page.getByText(outcome).waitFor();
  await page.getByRole('button', { name: 'Ok, capito' }).click();
}

const row = (page: Page, amount: string, state: string) =>
  page.getByRole('button', { name: new RegExp(`Bianca Sala.*${amount}.*${state}`, 's') });

journey(
  'a customer transfers money between their own accounts at once, on a later day and monthly',
  {},
  async ({ page, bank, url }) => {
    const bianca = bank.find('bianca.sala');
    const savings = bianca?.accounts.at(-1);
    assert(bianca && savings);
    const start = bank.now();
    await enter(page, 'bianca.sala');
    await activateToken(page, bank);
    await openHub(page);
    const [home = 0, travel = 0, deposit = 0] = bianca.accounts.map(availableOn);

    await page.getByRole('button', { name: 'Giroconto', exact: true }).click();
    await chooseAccounts(page, '10,01');
    await completeStep(page, 'Scegli la causale e la data');
    await order(page, 'Hai effettuato');
    await row(page, '10,01', 'Eseguita').waitFor();

    await page.getByRole('button', { name: 'Giroconto', exact: true }).click();
    await chooseAccounts(page, '20,02');
    await completeStep(page, 'Scegli la causale e la data', () =>
      page.getByLabel('Data di esecuzione (facoltativo)').fill('07032027'),
    );
    await order(page, 'Hai richiesto');
    await row(page, '20,02', 'Prenotata').waitFor();

    await page.getByRole('button', { name: 'Giroconto ricorrente' }).click();
    await chooseAccounts(page, '40,04');
    await completeStep(page, 'Scegli la ricorrenza', async () => {
      await page.getByRole('combobox', { name: 'Giorno del mese' }).click();
      await page.getByRole('radio', { name: '10', exact: true }).click();
      await page.getByRole('combobox', { name: 'Periodicità' }).click();
      await page.getByRole('radio', { name: 'mensile' }).click();
      await page.getByLabel('Primo (MM/AAAA)').fill('032027');
      await page.getByLabel('Ultimo (MM/AAAA)').fill('052027');
    });
    await completeStep(page, 'Inserisci la causale');
    await order(page, 'Hai richiesto');
    await row(page, '40,04', 'Attiva').waitFor();
    assert.deepEqual(bianca.accounts.map(availableOn), [home - 1001, travel, deposit + 1001]);

    // By 12 April, the bank has made the transfer for Sunday, 7 March, and two of the monthly transfers.
    bank.setNow(new Date('2027-04-12T10:00').getTime());
    await page.goto(url);
    await page.getByRole('button', { name: 'Entra' }).click();
    await tryPassword(page);
    await openHub(page);
    await row(page, '20,02', 'Eseguita').waitFor();
    assert.equal(await row(page, '40,04', 'Eseguita').count(), 2);

    const received = bianca.orders
      .filter(({ kind, payee, charged = 0 }) => kind === 'internal' && payee.iban === savings.iban && charged > start)
      .reduce((sum, { cents }) => sum + cents, 0);
    assert.equal(availableOn(savings), deposit + received);
    await page.getByRole('button', { name: 'Indietro' }).click();
    await page
      .getByRole('button', { name: new RegExp(`Conto Deposito.*${formatAmount(deposit + received)}`) })
      .waitFor();
    await page.getByRole('tab', { name: 'Conti e Carte' }).click();
    await page.getByRole('button', { name: /Giroconto.*07\/03\/2027.*-20,02 €/s }).waitFor();
    assert.equal(await page.getByRole('button', { name: /Giroconto.*-40,04 €/s }).count(), 2);
  },
);
