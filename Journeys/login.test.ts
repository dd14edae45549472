import assert from 'node:assert/strict';
import { journey } from './harness';
import { enter, tryPassword, typeCode } from './steps';

journey(
  'in the Trivex edition a session that has run out ends at the login, and the next one needs no code',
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
    assert.equal(bank.outbox.length, 1, 'the phone answered for her');
  },
);
