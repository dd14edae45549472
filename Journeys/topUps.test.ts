import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { availableOn, availableOnLine } from '../Sandbox/products';
import { journey } from './harness';
import { activateToken, confirm, enter, givePassword, next, openOperations, tryPassword, typeCode } from './steps';

async function openHub(page: Page) {
  await openOperations(page, 'Ricariche telefoniche');
  await page.getByRole('button', { name: 'Nuova ricarica telefonica' }).click();
}

async function typeContact(page: Page) {
  await page.getByRole('button', { name: 'Nuovo beneficiario' }).click();
  await page.getByRole('textbox', { name: 'Nome', exact: true }).fill('Marta');
  await page.getByRole('textbox', { name: 'Cognome' }).fill('Bianchi');
  await page.getByRole('button', { name: 'Acconsenti accesso ai contatti' }).click();
  await page.getByRole('radio', { name: 'Marta Bianchi' }).click();
}

async function pay(page: Page) {
  await confirm(page);
  await page.getByText('una ricarica telefonica!').waitFor();
  await page.getByRole('button', { name: 'Ok, capito' }).click();
  await page.getByRole('button', { name: 'Nuova ricarica telefonica' }).waitFor();
}

journey('a customer tops up a phone from an account, and saves its owner as a contact', {}, async ({ page, bank }) => {
  const [account] = bank.find('nora.ferri')?.accounts ?? [];
  assert(account);
  const before = availableOn(account);
  await enter(page, 'nora.ferri');
  await activateToken(page, bank);
  await openHub(page);
  await typeContact(page);
  // The field has no room for the whole prefix. Its last digits mustn't replace any of the number's own.
  const number = page.getByRole('textbox', { name: 'Cellulare' });
  const chosen = await number.inputValue();
  await number.press('Home');
  await page.keyboard.type('0039');
  assert.equal(await number.inputValue(), `00${chosen}`);
  for (const key of ['Backspace', 'Backspace']) await page.keyboard.press(key);
  assert.equal(await number.inputValue(), chosen);
  await page.getByText('Aggiungi in rubrica').click();
  await next(page);
  await page.getByRole('radio', { name: 'TIM' }).click();
  await next(page);
  await givePassword(page);
  await page.getByRole('radio', { name: '10 €' }).click();
  await next(page);
  await page.getByText('10,50 €').waitFor();
  await pay(page);
  await page.getByText('Marta Bianchi').waitFor();
  assert.equal(availableOn(account), before - 1050);
});

journey('a customer with only a credit card activates the token, and tops up a phone', {}, async ({ page, bank }) => {
  const [card] = bank.find('marco.villa')?.lines ?? [];
  assert(card);
  const before = availableOnLine(card);
  await enter(page, 'marco.villa');
  await typeCode(page, bank);
  await openHub(page);
  await page.getByRole('button', { name: 'Attiva mobile token' }).click();
  await page.getByRole('button', { name: 'Attiva il mobile token' }).click();
  await page.getByLabel('Nome mobile token').fill('Casa');
  await page.getByRole('button', { name: 'Conferma' }).click();
  await typeCode(page, bank);
  await page.getByRole('button', { name: 'Continua col servizio' }).click();
  await typeContact(page);
  await next(page);
  await page.getByRole('radio', { name: 'TIM' }).click();
  await next(page);
  await page.getByRole('radio', { name: '20 €' }).click();
  await next(page);
  await page.getByRole('radio', { name: 'Rateale' }).click();
  await next(page);
  await pay(page);
  assert.equal(availableOnLine(card), before - 2050);
});

journey(
  'after a top-up without an answer, the app asks before the next one, also after a restart',
  {},
  async ({ page, bank }) => {
    const nora = bank.find('nora.ferri');
    assert(nora);
    const before = nora.orders.length;
    const topUpAldo = async () => {
      await openHub(page);
      await page.getByRole('button', { name: 'Aldo Ferri 3334445566' }).click();
      await next(page);
      await next(page);
      await page.getByRole('radio', { name: '10 €' }).click();
      await next(page);
    };
    await enter(page, 'nora.ferri');
    await activateToken(page, bank);
    await topUpAldo();
    bank.faults = [{ kind: 'lost', path: 'topups/', times: 1 }];
    await confirm(page);
    await page.getByText('Controlla prima di riprovare').waitFor();
    await page.reload();
    await page.getByRole('button', { name: 'Entra' }).click();
    await tryPassword(page);
    await topUpAldo();
    await page.getByText('Hai controllato?').waitFor();
    await page.getByRole('button', { name: 'Annulla' }).last().click();
    await page.getByText('Hai controllato?').waitFor({ state: 'detached' });
    assert.equal(nora.orders.length, before + 1);
  },
);
