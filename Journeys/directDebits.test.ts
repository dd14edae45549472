import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { stateOfMandate } from '../Sandbox/mandates';
import { journey } from './harness';
import { activateToken, confirm, enter, press, tryPassword } from './steps';

async function openMandates(page: Page) {
  await press(page, 'Operazioni');
  await page.getByRole('dialog').getByRole('button', { name: 'Addebiti diretti' }).click();
}

/** Allows a company to collect direct debits. The company's name contains "&", which the app has to escape in URLs. */
async function grant(page: Page, reference: string) {
  await press(page, 'Nuovo addebito diretto');
  await page.getByRole('combobox', { name: 'Azienda creditrice' }).click();
  await page.getByRole('dialog').locator('input:focus').waitFor();
  await page.keyboard.type('luce & gas');
  await page.getByRole('radio', { name: 'Luce & Gas del Lario' }).click();
  await press(page, 'Avanti');
  await page.getByRole('radio', { name: 'Addebito in via continuativa' }).click();
  await press(page, 'Avanti');
  await page.getByLabel('Riferimento mandato').fill(reference);
  await press(page, 'Avanti');
  await page.getByLabel('Nome', { exact: true }).fill('Enzo');
  await page.getByLabel('Cognome').fill('Bassi');
  await press(page, 'Avanti');
  await page.getByRole('heading', { name: 'Riepilogo' }).waitFor();
  await confirm(page);
  await page.getByText('Hai inserito la richiesta di addebito diretto').waitFor();
  await press(page, 'Torna alla lista addebiti');
}

journey('a customer allows a direct debit, blocks it, unblocks it and revokes it', {}, async ({ page, bank, url }) => {
  const enzo = bank.find('enzo.bassi');
  const state = () => enzo?.mandates.map((mandate) => stateOfMandate(mandate, bank.now()));
  await enter(page, 'enzo.bassi');
  await activateToken(page, bank);
  await openMandates(page);
  await grant(page, 'gas-2027');
  await page.getByRole('button', { name: /GAS-2027.*In attivazione|In attivazione.*GAS-2027/s }).waitFor();
  assert.deepEqual(state(), ['requested']);

  // One working day later, the direct debit is active.
  bank.setNow(new Date('2027-03-02T10:00').getTime());
  await page.goto(url);
  await page.getByRole('button', { name: 'Entra' }).click();
  await tryPassword(page);
  await openMandates(page);
  await page.getByText('GAS-2027').click();
  const changes = [
    ['Blocca mandato', 'Mandato bloccato', 'blocked'],
    ['Sblocca mandato', 'Mandato sbloccato', 'active'],
    ['Revoca mandato', 'Mandato revocato', 'ending'],
  ] as const;
  const heading = await page.getByText('Dettagli addebito diretto').elementHandle();
  for (const [button, done, expected] of changes) {
    // After a change, the page reloads in place: drawn anew, it would lose the focus and its scroll position.
    assert.equal(await heading?.isVisible(), true);
    await press(page, button);
    await confirm(page);
    await page.getByText(done).waitFor();
    assert.deepEqual(state(), [expected]);
  }
  await press(page, 'Addebiti diretti');
  await page.getByText('In esecuzione revoca').waitFor();
});
