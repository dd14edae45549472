import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';
import { operationsOf } from '../Sandbox/operations';
import { journey } from './harness';
import { confirm, enter, typeCode } from './steps';

async function openAdvance(page: Page, bank: Bank, username: string, name: string): Promise<void> {
  await enter(page, username);
  await typeCode(page, bank);
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByRole('button', { name, exact: true }).click();
}

async function fillInAdvance(page: Page, amount: string): Promise<void> {
  await page.getByLabel('Importo da richiedere').fill(amount);
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByRole('radio', { name: 'Rateale' }).click();
  await page.getByRole('button', { name: 'Avanti' }).click();
}

journey('a customer activates the token for a cash advance, and then continues with it', {}, async ({ page, bank }) => {
  await openAdvance(page, bank, 'marco.villa', 'Anticipo Contanti');
  await page.getByRole('button', { name: 'Richiedi anticipo contanti' }).click();
  await page.getByRole('button', { name: 'Attiva mobile token' }).click();
  await page.getByRole('button', { name: 'Attiva il mobile token' }).click();
  await page.getByLabel('Nome mobile token').fill('Casa');
  await page.getByRole('button', { name: 'Conferma' }).click();
  await typeCode(page, bank);
  await page.getByRole('button', { name: 'Continua col servizio' }).click();

  await fillInAdvance(page, '25,50');
  for (const amount of ['25,50 €', '1.474,50 €']) await page.getByText(amount, { exact: true }).waitFor();
  await confirm(page);
  await page.getByText('Hai richiesto un anticipo contanti!').waitFor();
  assert.deepEqual(
    operationsOf(bank).map(({ done, attempts }) => [done, attempts]),
    [[true, 1]],
  );

  await page.goBack();
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByText('1.474,50 €').first().waitFor();
  // The mobile token is active now, so the app doesn't ask the customer to activate it again.
  await page.getByRole('button', { name: 'Anticipo Contanti', exact: true }).click();
  await page.getByRole('button', { name: 'Richiedi anticipo contanti' }).click();
  await page.getByLabel('Importo da richiedere').waitFor();
});
