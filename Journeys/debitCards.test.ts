import type { Page } from 'playwright-core';
import { journey } from './harness';
import { activateToken, confirm, enter } from './steps';

async function openCards(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByRole('tab', { name: /^carte/i }).click();
}

journey('a customer changes a debit card’s limits, locks the card and orders a new one', {}, async ({ page, bank }) => {
  await enter(page, 'irene.colombo');
  await activateToken(page, bank);
  await openCards(page);
  await page.getByRole('button', { name: 'Gestione limiti' }).click();
  await page.getByRole('button', { name: 'Modifica: Prelievo ATM' }).click();
  await page.getByLabel('Limite giornaliero (€)').fill('150,50');
  // The click selects the field's old amount, so typing replaces it.
  await page.getByLabel('Limite mensile (€)').click();
  await page.keyboard.type('1600', { delay: 50 });
  await page.getByRole('button', { name: 'Avanti' }).click();
  for (const text of ['150,50 €', '1.600,00 €', 'Grevo Prelievo non impostato']) {
    await page.getByText(text, { exact: true }).last().waitFor();
  }
  await confirm(page);
  await page.getByRole('button', { name: 'Torna a Carte di Debito' }).click();

  await page.getByRole('button', { name: /^Carta di debito Zynera/ }).click();
  await page.getByRole('button', { name: 'Blocca' }).click();
  await page.getByRole('radio', { name: 'Furto' }).click();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await page.getByRole('button', { name: 'Richiedi una nuova carta' }).click();

  await page.getByRole('radio', { name: 'Furto' }).click();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByRole('radio', { name: /In agenzia/ }).click();
  await page.getByRole('button', { name: 'Cambia filiale' }).click();
  await page.getByLabel('Regione').fill('lom');
  await page.getByRole('button', { name: 'LOMBARDIA' }).click();
  await page.getByRole('radio', { name: /COMO/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Indietro' }).click();
  await page.getByRole('button', { name: 'Avanti' }).click();
  await page.getByText(/VIA DELLE MIMOSE/).waitFor();
  await confirm(page);
  await page.getByText('Hai richiesto la riemissione della carta!').waitFor();

  // After a reload, the app reads the lock from the bank. After 8 more days, the new card has arrived.
  await page.reload();
  await enter(page, 'irene.colombo');
  await openCards(page);
  await page.getByText('Bloccata').waitFor();
  bank.setNow(bank.now() + 8 * 86_400_000);
  await page.reload();
  await enter(page, 'irene.colombo');
  await openCards(page);
  await page.getByText('Da attivare').last().waitFor();
});
