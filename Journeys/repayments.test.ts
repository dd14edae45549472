import { journey } from './harness';
import { enter, typeCode } from './steps';

journey('a customer changes a card’s instalments and the account that pays', {}, async ({ page, bank }) => {
  await enter(page, 'luisa.ferrari');
  await typeCode(page, bank);
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByRole('button', { name: 'Rimborsi e rate' }).click();
  await page
    .getByRole('button', { name: /Modifica/ })
    .first()
    .click();
  await page.getByRole('radio', { name: /personalizzata/ }).click();
  await page.getByLabel('Importo rata (€)').fill('50,01');
  await page.getByRole('button', { name: 'Conferma' }).click();
  await page.getByText('3 rate da 50,01 €').waitFor();
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await page.getByRole('button', { name: 'Torna a Rimborsi e rate' }).click();
  // The bank is already collecting the next instalment, so that one keeps its old amount.
  await page.getByRole('button', { name: /^Totale prossima rata .*60,00 €/ }).waitFor();
  await page.getByRole('button', { name: 'Modifica: Importo rateale' }).click();
  await page.getByText('50,01 €').first().waitFor();
  await page.goBack();

  await page
    .getByRole('button', { name: /Modifica/ })
    .last()
    .click();
  await page.getByRole('button', { name: 'Modifica', exact: true }).click();
  await page.getByLabel('Cognome').waitFor();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByLabel('Codice fiscale').waitFor();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByLabel('IBAN').fill('it60 x054 2811 1010 0000 0123 456');
  await page.getByRole('combobox', { name: 'Da quanti anni hai aperto il conto?' }).click();
  await page.getByText('Tra 5 e 6 anni fa').click();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByText('IT60X0542811101000000123456').waitFor();
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await page.frameLocator('iframe').getByRole('button', { name: 'Firma', exact: true }).click();
  await page.getByText('Hai firmato').waitFor();
  await page.getByRole('button', { name: 'Torna a rimborsi e rate' }).click();
  await page.getByText('Addebito su c/c').waitFor();
});
