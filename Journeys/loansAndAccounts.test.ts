import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { depositCodes, payIn } from '../Sandbox/cashDeposits';
import { skipsOf } from '../Sandbox/loans';
import { operationsOf } from '../Sandbox/operations';
import { journey } from './harness';
import { activateToken, confirm, enter, next, press, typeCode } from './steps';

/** Waits for a visible text. Previous screens stay in the page, but are hidden. */
const see = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();

/** Opens the services and settings of the first product on the screen. */
const openSettings = (page: Page) =>
  page
    .getByRole('button', { name: /^Servizi e impostazioni: / })
    .first()
    .click();

journey('a customer skips an instalment and requests an early repayment', {}, async ({ page, bank }) => {
  await enter(page, 'tea.bosco');
  await typeCode(page, bank);
  await page.getByRole('tab', { name: 'Prestiti' }).click();
  await openSettings(page);
  await page.getByRole('button', { name: 'Cambia o salta la rata' }).click();
  await page.getByText('Accettato').waitFor();
  await press(page, 'Salta rata');
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await page.getByText('Hai richiesto di saltare').waitFor();
  assert.equal(skipsOf(bank.find('tea.bosco')!.loans[0]!).length, 2);

  await press(page, 'Torna a Servizi e impostazioni');
  await page.getByRole('button', { name: 'Cambia o salta la rata' }).click();
  await page.getByText('In valutazione').waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Estinzione anticipata' }).click();
  await press(page, 'Richiedi Estinzione anticipata');
  await page.getByRole('combobox').click();
  await page.getByRole('radio', { name: 'Fondi propri' }).click();
  await next(page);
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await press(page, 'Ok, ho capito');
  await page.getByRole('tab', { name: 'Prestiti' }).click();
  await page.getByRole('button', { name: 'Vuoi saldare?' }).first().click();
  await page.getByText('Hai già richiesto il saldo').waitFor();
  assert(await page.getByRole('button', { name: 'Richiedi Estinzione anticipata' }).isDisabled());
});

journey('a customer deposits cash with a QR code and orders a banker’s draft', {}, async ({ page, bank }) => {
  await enter(page, 'ugo.landi');
  await activateToken(page, bank);
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await see(page, '5.243,10 €');
  await openSettings(page);
  await page.getByRole('button', { name: 'Versamento contanti Mooney' }).click();
  await press(page, 'Prenota versamento');
  await press(page, 'Conferma e vai avanti');
  await page.getByLabel('Importo versamento').fill('250,5');
  await press(page, 'Conferma importo');
  await confirm(page);
  await page.getByRole('img', { name: /^QR-Code/ }).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });

  // The customer pays the cash in at a shop.
  payIn(bank, depositCodes(bank)[0]!.id);
  await press(page, 'Versamento contanti Mooney');
  await page.getByText('Non hai ancora versamenti prenotati').waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Assegno circolare' }).click();
  await press(page, 'Prenota assegno circolare');
  await page.getByLabel('Intestato a').fill('Officina Verdi');
  await next(page);
  await page.getByLabel('Importo assegno circolare').fill('150,50');
  await next(page);
  await page.getByRole('radio', { name: /Domicilio/i }).click();
  await next(page);
  await page.getByText('2,50 €').waitFor();
  await confirm(page);
  await page.getByText('Hai richiesto il tuo assegno!').waitFor();
  assert.deepEqual(
    operationsOf(bank).map(({ done, attempts }) => [done, attempts]),
    [
      [true, 1],
      [true, 1],
    ],
  );
  await press(page, 'Torna a Servizi e impostazioni');
  await page.goBack();
  // The account's balance: 5.243,10 plus 250,50, minus 150,50 and the fee of 2,50 for the draft.
  await see(page, '5.340,60 €');
  await see(page, 'Versamento contanti Mooney');
});
