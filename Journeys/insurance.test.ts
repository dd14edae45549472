import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';
import { journey } from './harness';
import { activateToken, confirm, enter, tryPassword } from './steps';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });

async function openInsurances(page: Page) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Assicurazione').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function confirmAs(page: Page, end: string | RegExp) {
  await confirm(page);
  await page.getByText(end).waitFor();
}

/** Waits for an amount on the current screen. Previous screens stay in the page, so this takes the last match. */
const shows = (page: Page, amount: string) => page.getByText(amount, { exact: true }).last().waitFor();

/** Returns the insurance premiums that the bank has charged since a time, in cents. */
const premiums = (bank: Bank, since: number) =>
  (bank.find('livia.corsi')?.accounts ?? [])
    .flatMap(({ movements }) => movements)
    .filter(({ at, text }) => at > since && text.startsWith('PREMIO POLIZZA'))
    .map(({ cents }) => -cents);

journey(
  'a customer adds an insurance pack, changes its level and removes it, and pays the premium that the app has shown',
  { now: '2027-03-11T10:00' },
  async ({ page, bank, url }) => {
    const start = bank.now();
    await enter(page, 'livia.corsi');
    await activateToken(page, bank);
    await openInsurances(page);
    await button(page, /^Dudedaz iderid/).click();
    await button(page, 'Composizione polizza').click();
    await shows(page, '7,70 €');
    await button(page, 'Modifica polizza').click();

    await button(page, /^Reddito protetto Disponibile/).click();
    await button(page, 'Scelgo il livello di protezione').click();
    await page.getByRole('radio', { name: /^MEDIO/ }).click();
    await button(page, 'Avanti').click();
    await page.getByText('Assicurazioni con altre compagnie').waitFor();
    await page.getByRole('radio', { name: 'No' }).click();
    await button(page, 'Avanti').click();
    await button(page, 'Modifica la risposta').click();
    await page.getByRole('radio', { name: 'Si' }).click();
    await button(page, 'Avanti').click();
    await page.getByText('Contenuti dei pacchetti').waitFor();
    await page.getByRole('radio', { name: 'Si' }).click();
    await button(page, 'Avanti').click();
    await page.getByRole('checkbox', { name: 'Reddito protetto' }).click();
    await button(page, 'Avanti').click();
    await shows(page, '12,20 €');
    const sentence = await page.getByText(/importo aggiuntivo di [\d,]+\s€/).innerText();
    const extra = Number(/di ([\d,]+)\s€/.exec(sentence)?.[1]?.replace(',', ''));
    await confirmAs(page, 'Hai aggiunto il pacchetto assicurativo!');

    // The premium charged in April also covers the rest of March. In May, the bank charges the regular premium.
    bank.setNow(new Date('2027-05-03T10:00').getTime());
    await page.goto(url);
    await button(page, 'Entra').click();
    await tryPassword(page);
    await openInsurances(page);
    assert.deepEqual(premiums(bank, start), [1220 + extra, 1220]);

    await button(page, /^Modifica polizza/).click();
    const change = async (level: string | RegExp, premium: string) => {
      await button(page, /^Reddito protetto Attivo/).click();
      await button(page, 'Modifica').click();
      await page.getByRole('radio', { name: level }).click();
      await button(page, 'Avanti').click();
      await shows(page, premium);
      await confirmAs(page, /^Hai modificato il livello/);
      await button(page, 'Continua a modificare la polizza').click();
      await shows(page, premium);
    };
    await change(/^ALTO/, '14,80 €');
    await change(/^BASE/, '10,70 €');
    await button(page, /^Reddito protetto Attivo/).click();
    await button(page, 'Elimina').click();
    await shows(page, '7,70 €');
    await confirmAs(page, 'Hai eliminato il pacchetto assicurativo!');
    await button(page, 'Vai a documenti').click();
    await page.getByText('Variazione Polizza').first().waitFor();
    assert.equal(await page.getByText('Variazione Polizza').count(), 4);
    const saved = page.waitForEvent('download');
    await button(page, 'Scarica: Copia Contratto').click();
    assert.equal((await saved).suggestedFilename(), 'Contratto di polizza.pdf');
  },
);
