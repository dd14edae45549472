import assert from 'node:assert/strict';
import { availableOn } from '../Sandbox/products';
import { journey } from './harness';
import { activateToken, confirm, enter, next } from './steps';

journey(
  'a customer pays into a deposit account monthly, withdraws money, and links an account at another bank',
  {},
  async ({ page, bank }) => {
    const dario = bank.find('dario.monti');
    const [current, deposit] = dario?.accounts ?? [];
    assert(current && deposit);
    const openService = async (name: string) => {
      await page.getByRole('button', { name: 'Servizi e impostazioni: Conto Deposito' }).click();
      await page.getByRole('button', { name }).click();
    };
    await enter(page, 'dario.monti');
    await activateToken(page, bank);
    await page.getByRole('tab', { name: 'Conti e Carte' }).click();

    await openService('Versamento ricorrente');
    await page.getByRole('button', { name: 'Attiva versamento ricorrente' }).click();
    await page.getByLabel('Importo del versamento (€)').fill('50');
    await next(page);
    await page.getByRole('radio', { name: 'Il 15 del mese' }).click();
    await next(page);
    await confirm(page);
    await page.getByText('Hai attivato il versamento').waitFor();
    await page.getByRole('button', { name: 'Conto deposito' }).click();

    const [before, saved] = [availableOn(current), availableOn(deposit)];
    await openService('Trasferimento fondi');
    await page.getByLabel('Importo (€)').fill('100,10');
    await next(page);
    await page.getByLabel('Data esecuzione').waitFor();
    await next(page);
    await confirm(page);
    await page.getByText('Hai richiesto un').waitFor();
    assert.deepEqual([availableOn(current), availableOn(deposit)], [before + 10_010, saved - 10_010]);
    await page.getByRole('button', { name: 'Conto deposito' }).click();

    await openService('Variazione IBAN');
    await page.getByLabel("Inserisci l'IBAN del tuo C/C").fill('de02 1203 0000 0000 2020 51');
    await page.getByLabel("Inserisci l'IBAN del tuo C/C").blur();
    await next(page);
    await page.getByRole('button', { name: 'Aggiungi documento' }).click();
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByRole('dialog').getByRole('button', { name: 'Carica documento' }).click(),
    ]);
    await chooser.setFiles({ name: 'conto.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
    await page.getByRole('button', { name: 'Scarica modulo' }).click();
    await page.getByText('Richiesta in sospeso').waitFor();
    assert.equal(deposit.requestedReference, 'DE02120300000000202051');
  },
);
