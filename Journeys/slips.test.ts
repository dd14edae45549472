import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';
import type { Customer } from '../Sandbox/customer';
import { holdBeforeCamera } from './camera';
import { journey } from './harness';
import { activateToken, confirm, enter, givePassword, next, openOperations } from './steps';

const waitForStep = (page: Page, name: string) => page.getByRole('heading', { name }).waitFor();

const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });

async function openHub(page: Page, bank: Bank, username: string) {
  const customer = bank.find(username);
  assert(customer);
  await enter(page, username);
  await activateToken(page, bank);
  await openOperations(page, 'Pagamento bollettini');
  await page.getByText('I tuoi bollettini').waitFor();
  return customer;
}

async function fillPayer(page: Page) {
  await waitForStep(page, "Inserisci i dati dell'ordinante");
  await field(page, 'Cognome o ragione sociale').fill('Ferri');
  await next(page);
  await field(page, 'Via, piazza...').fill('Via Borgo Vico');
  await field(page, 'N.civico').fill('12');
  await field(page, 'CAP').fill('22100');
  await next(page);
}

const openRow = (page: Page, name: RegExp) => page.getByRole('button', { name }).first().click();

const latest = ({ orders }: Customer) => orders.toSorted((one, other) => other.placed - one.placed)[0];

journey('the camera reads a printed slip, and the customer pays it in instalments', {}, async ({ page, bank }) => {
  const nora = await openHub(page, bank, 'nora.ferri');
  await holdBeforeCamera('18301234567890123456120010111366271000000123453896');
  await page.getByRole('button', { name: 'Bollettino premarcato' }).click();
  await page.getByText('001011136627').waitFor();
  await next(page);
  await next(page);
  await fillPayer(page);
  await page.getByRole('radio', { name: /^6 rate/ }).click();
  await next(page);
  await page.getByText('124,95 €').waitFor();
  await confirm(page);
  await page.getByText('Hai effettuato il pagamento').waitFor();
  const order = latest(nora);
  assert.equal(order?.plan?.months, 6);
  assert.equal(order?.details?.postalCurrentAccount, '001011136627');
});

journey(
  'a customer schedules a blank slip for a new payee, changes it, deletes it and repeats it',
  {},
  async ({ page, bank }) => {
    const nora = await openHub(page, bank, 'nora.ferri');
    await page.getByRole('button', { name: 'Bollettino bianco' }).click();
    await page.getByRole('button', { name: 'Nuovo Beneficiario' }).click();
    await field(page, 'Cognome o ragione sociale').fill('Banda di Brunate');
    await field(page, 'Conto corrente postale').fill('87654');
    await page.getByText('Aggiungi in rubrica').click();
    await next(page);
    await givePassword(page);
    await field(page, 'Importo del bollettino (€)').fill('60');
    await field(page, 'Data esecuzione').fill('15032027');
    await next(page);
    await field(page, 'Causale (facoltativo)').fill('Festa d estate');
    await next(page);
    await fillPayer(page);
    await page.getByText(/inferiore a 100,00/).waitFor();
    await next(page);
    await confirm(page);
    await page.getByRole('button', { name: 'Lista bollettini' }).click();
    await openRow(page, /Bollettino.*60,00.*Prenotata/s);
    await page.getByRole('button', { name: 'Modifica' }).click();
    await next(page);
    await field(page, 'Importo del bollettino (€)').fill('65');
    await next(page);
    await next(page);
    await next(page);
    await next(page);
    await confirm(page);
    await page.getByRole('button', { name: 'Lista bollettini' }).click();
    assert.equal(latest(nora)?.cents, 6500);
    await openRow(page, /Bollettino.*65,00.*Prenotata/s);
    await page.getByRole('button', { name: 'Elimina' }).click();
    await confirm(page);
    await openRow(page, /Eliminata/);
    assert.equal(latest(nora)?.state, 'revoked');
    await page.getByRole('button', { name: 'Ripeti' }).click();
    await waitForStep(page, 'Nuovo beneficiario');
    assert.equal(await field(page, 'Conto corrente postale').inputValue(), '000000087654');
  },
);

journey('a customer pays a MAV in instalments, and changes a scheduled one', {}, async ({ page, bank }) => {
  const nora = await openHub(page, bank, 'nora.ferri');
  await page.getByRole('button', { name: 'MAV/RAV', exact: true }).click();
  await field(page, 'Importo del MAV/RAV (€)').fill('300');
  await next(page);
  await field(page, 'Codice identificativo').fill('12345678901234567');
  await next(page);
  await next(page);
  await next(page);
  await page.getByRole('radio', { name: /^3 rate/ }).click();
  await next(page);
  await confirm(page);
  await page.getByText('Hai effettuato il pagamento').waitFor();
  assert.equal(latest(nora)?.plan?.months, 3);

  await page.getByRole('button', { name: 'Lista bollettini' }).click();
  await openRow(page, /MAV.*250,00.*Prenotata/s);
  await page.getByRole('button', { name: 'Modifica' }).click();
  await field(page, 'Importo del MAV/RAV (€)').fill('260');
  await next(page);
  await next(page);
  await next(page);
  await next(page);
  await confirm(page);
  await page.getByText('Hai richiesto il pagamento').waitFor();
  assert(nora.orders.some(({ kind, cents, state }) => kind === 'mav' && cents === 26_000 && state === 'booked'));
});

journey('if the session seems to expire during a payment, the login says to check it', {}, async ({ page, bank }) => {
  await openHub(page, bank, 'nora.ferri');
  await page.getByRole('button', { name: 'MAV/RAV', exact: true }).click();
  await field(page, 'Importo del MAV/RAV (€)').fill('30');
  await next(page);
  await field(page, 'Codice identificativo').fill('12345678901234567');
  for (let step = 0; step < 4; step += 1) await next(page);
  bank.faults = [{ kind: 'expired', path: '/mavs/', times: 1, acts: true }];
  await confirm(page);
  await page.getByText('Sessione scaduta').waitFor();
  await page.getByText(/^Non sappiamo se l'operazione è andata a buon fine/).waitFor();
});
