import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { newcomersOf } from '../Sandbox/services/registration';
import { journey } from './harness';
import { enter, tryPassword, typeCode } from './steps';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();
/**
 * Fills in the last field with this label: previous screens stay in the page, and may have a field with the same label.
 */
const fill = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);

journey('a new customer chooses a user name, and logs in with it', {}, async ({ page, bank }) => {
  const newcomer = newcomersOf(bank)[0]!.customer;
  await press(page, 'Registrati');
  await page.getByRole('radio', { name: /NUMERO CLIENTE/ }).click();
  await press(page, 'Avanti');
  await fill(page, 'Codice cliente', newcomer.customerIdentifier);
  await press(page, 'Avanti');
  // Waits until the title has the focus. The text alone isn't enough, because the previous step has the same title.
  await page.waitForFunction(() => document.activeElement?.textContent === 'Identificazione');
  await fill(page, 'Codice fiscale', newcomer.person.fiscalCode);
  await page.keyboard.press('Enter');
  await typeCode(page, bank);
  await fill(page, 'Nome utente', 'mario.rossi');
  await press(page, 'Conferma');
  await page.getByText('Inserisci un altro nome utente').waitFor();
  // The click takes the focus out of the field, which removes the blank and enables the button. `force` clicks at once.
  await fill(page, 'Nome utente', 'silvia.96 ');
  await page.getByRole('button', { name: 'Conferma' }).last().click({ force: true });
  await fill(page, 'Crea una password', 'Nuova2026');
  await page.keyboard.press('Enter');
  await press(page, 'Concludi');

  await fill(page, 'Nome utente', 'silvia.96');
  await tryPassword(page, 'Nuova2026');
  await typeCode(page, bank);
  await page.getByText('Silvia').waitFor();
});

journey('a customer recovers a forgotten user name and password, and logs in again', {}, async ({ page, bank }) => {
  const { person } = bank.find('rita.fontana')!;
  const phone = person.phone.replace('+39', '');
  const lastMail = () => bank.outbox.find(({ kind }) => kind === 'email')?.text ?? '';

  // The customer's password has expired, so the app asks for a new one.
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
  'a customer who enables Touch ID logs in by fingerprint the next time',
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
