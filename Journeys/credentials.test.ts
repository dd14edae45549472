import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { newcomersOf } from '../Sandbox/services/registration';
import { journey } from './harness';
import { enter, tryPassword, typeCode } from './steps';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();
/** The screen before stays beneath the new one, with fields of the same name. */
const fill = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);

journey('a customer without a user name gets one, and enters with it', {}, async ({ page, bank }) => {
  const newcomer = newcomersOf(bank)[0]!.customer;
  await press(page, 'Registrati');
  await page.getByRole('radio', { name: /NUMERO CLIENTE/ }).click();
  await press(page, 'Avanti');
  await fill(page, 'Codice cliente', newcomer.customerIdentifier);
  await press(page, 'Avanti');
  // The step before has the same title.
  await page.waitForFunction(() => document.activeElement?.textContent === 'Identificazione');
  await fill(page, 'Codice fiscale', newcomer.person.fiscalCode);
  await page.keyboard.press('Enter');
  await typeCode(page, bank);
  await fill(page, 'Nome utente', 'mario.rossi');
  await press(page, 'Conferma');
  await page.getByText('Inserisci un altro nome utente').waitFor();
  await fill(page, 'Nome utente', 'silvia.96');
  await press(page, 'Conferma');
  await fill(page, 'Crea una password', 'Nuova2026');
  await page.keyboard.press('Enter');
  await press(page, 'Concludi');

  await fill(page, 'Nome utente', 'silvia.96');
  await tryPassword(page, 'Nuova2026');
  await typeCode(page, bank);
  await page.getByText('Silvia').waitFor();
});

journey('who has forgotten everything gets in again', {}, async ({ page, bank }) => {
  const { person } = bank.find('rita.fontana')!;
  const phone = person.phone.replace('+39', '');
  const lastMail = () => bank.outbox.find(({ kind }) => kind === 'email')?.text ?? '';

  // The password has run out, and she doesn't know it any more.
  await enter(page, 'rita.fontana');
  await typeCode(page, bank);
  await page.getByText('effettua il cambio password').waitFor();

  await press(page, 'Recupera i miei dati');
  await page.getByRole('radio', { name: 'Nome utente' }).click();
  await press(page, 'Avanti');
  await fill(page, 'Codice fiscale', person.fiscalCode);
  await fill(page, 'Cellulare', phone);
  await press(page, 'Conferma');
  await page.getByText('il tuo nome utente!').waitFor();
  assert.match(lastMail(), /rita\.fontana/);
  await press(page, 'Entra');

  await press(page, 'Recupera i miei dati');
  await page.getByRole('radio', { name: 'Password' }).click();
  await press(page, 'Avanti');
  await fill(page, 'Nome utente', 'rita.fontana');
  await fill(page, 'Cellulare', phone);
  await press(page, 'Conferma');
  await page.getByRole('heading', { name: 'Link di recupero' }).waitFor();

  await page.goto(/http\S+/.exec(lastMail())?.[0] ?? '');
  await fill(page, 'Crea una password', 'Nuova2026');
  await press(page, 'Conferma');
  await typeCode(page, bank);
  await page.getByText('Ora hai una nuova password!').waitFor();
  await press(page, 'Entra');
  await fill(page, 'Nome utente', 'rita.fontana');
  await tryPassword(page, 'Nuova2026');
  await typeCode(page, bank);
  await page.getByText('Ciao').waitFor();
});

journey(
  'who accepts the offer logs in by finger the next time',
  { settings: { browserBiometrics: true } },
  async ({ page, bank }) => {
    await enter(page, 'mario.rossi');
    await typeCode(page, bank);
    await press(page, 'Abilita il Touch ID');
    await press(page, 'Entra in home');
    await page.getByText('Ciao').waitFor();

    await page.reload();
    await press(page, 'Entra');
    await press(page, 'Impronta riconosciuta');
    await page.getByText('Ciao').waitFor();
  },
);
