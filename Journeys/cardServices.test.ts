import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';
import { settingsOf } from '../Sandbox/services/settings';
import { journey } from './harness';
import { activateToken, confirm, enter, press, typeCode } from './steps';

async function openSettings(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await press(page, 'Servizi e impostazioni: Carta Zynera');
}

async function confirmByCode(page: Page, bank: Bank): Promise<void> {
  // The field for the code must have the focus without a click.
  await page.getByLabel('Codice di conferma').and(page.locator(':focus')).waitFor();
  await page.keyboard.type(bank.outbox.find(({ code }) => code)?.code ?? '');
  await page.getByRole('dialog').getByRole('button', { name: 'Conferma con OTP' }).click();
}

journey('a customer locks a lost card, and it is still locked after a restart', {}, async ({ page, bank }) => {
  await enter(page, 'marco.villa');
  await typeCode(page, bank);
  await openSettings(page);
  await press(page, 'Notifiche e SMS');
  await press(page, 'Attiva Disponibilità');
  await press(page, 'Attiva SMS disponibilità');
  await page.getByLabel('Cellulare (+39)').fill('3331234567');
  await press(page, 'Conferma');
  await page.getByText('3331234567').waitFor();
  const customer = bank.find('marco.villa')!;
  const card = customer.lines[0]!;
  assert.deepEqual(settingsOf(bank, customer, card.dossierNumber)?.alerts.DISPO?.phone, '3331234567');

  await page.goBack();
  await press(page, 'Blocco carta');
  await page.getByRole('radio', { name: 'Smarrimento' }).click();
  await press(page, 'Avanti');
  await page.getByRole('button', { name: 'Conferma' }).dblclick();
  await page.getByText('Hai bloccato la').waitFor();
  await press(page, 'Torna a Carta di credito');
  await page.getByText('Bloccata').waitFor();
  assert.equal(card.cards[0]?.blocked, 'P');

  // The bank knows the phone by now, so this login needs no SMS code.
  await page.reload();
  await enter(page, 'marco.villa');
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByText('Bloccata').waitFor();
});

journey('a customer pays a purchase back in instalments, and skips the next instalment', {}, async ({ page, bank }) => {
  await enter(page, 'elena.riva');
  await activateToken(page, bank);
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByRole('tab', { name: /^Carte/i }).click();
  await press(page, 'Servizi e impostazioni: Carta Zynera');
  await press(page, 'Rimborsi e rate');
  await page.getByRole('button', { name: /^Totale prossima rata/ }).click();
  await page.getByText('Dettagli').first().click();
  await page.getByText('Dettagli').click();
  await press(page, 'Modifica rimborso');
  await page.getByRole('radio', { name: /3 rate da 81,60 €/ }).click();
  await press(page, 'Conferma modifica rimborso');
  await confirmByCode(page, bank);
  await press(page, 'Torna a Totale prossima rata');
  await page.getByText('81,60 €').waitFor();

  await press(page, 'Salta la rata');
  await press(page, 'Salta la rata');
  await press(page, 'Avanti');
  await confirm(page);
  await press(page, 'Ok, ho capito');
  await press(page, 'Salta la rata');
  await page.getByText('In corso').waitFor();
});
