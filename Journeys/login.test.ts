import assert from 'node:assert/strict';
import { journey } from './harness';
import { enter, tryPassword, typeCode } from './steps';

journey(
  'in the Trivex edition, an expired session leads to the login, which then needs no SMS code',
  { settings: { APP: 'TRIVEX' } },
  async ({ page, bank }) => {
    await enter(page, 'anna.neri');
    await typeCode(page, bank);
    const line = page.getByRole('button', { name: /Brivelto Trivex.*€/ });
    await line.waitFor();

    bank.expireAllSessions();
    await line.click();
    await page.getByText('Sessione scaduta').waitFor();
    await page.locator('input[value="anna.neri"]').waitFor();
    await tryPassword(page);
    await page.getByText('I tuoi movimenti').waitFor();
    assert.equal(bank.outbox.length, 1, 'the second login needs no SMS code');
  },
);

journey(
  'on a small screen, the keyboard covers neither the field nor the button',
  { viewport: { width: 375, height: 553 } },
  async ({ page }) => {
    await page.getByRole('button', { name: 'Entra' }).click();
    await page.getByRole('button', { name: 'Recupera i miei dati' }).click();
    await page.getByRole('radio', { name: 'Password' }).click();
    await page.getByRole('button', { name: 'Avanti' }).click();
    await page.getByLabel('Nome utente').last().fill('mario.rossi');
    const field = page.getByLabel('Cellulare');
    await field.click();
    await page.setViewportSize({ width: 375, height: 293 });
    // Waits until nothing covers the middle of the field. Playwright's own click would scroll it into view first.
    await page.waitForFunction(
      (box) => {
        const { x, y, width, height } = box!.getBoundingClientRect();
        return document.elementFromPoint(x + width / 2, y + height / 2) === box;
      },
      await field.elementHandle(),
    );
    await page.keyboard.type('+39 333 000 0000');
    await page.getByRole('button', { name: 'Conferma' }).click();
    await page.getByText('Verifica i dati inseriti').waitFor();
  },
);
