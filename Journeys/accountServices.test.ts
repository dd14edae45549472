import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { availableOnLine } from '../Sandbox/products';
import { roundUp } from '../Sandbox/savings';
import { journey } from './harness';
import { showScreen } from './showScreen';
import { activateToken, confirm, enter } from './steps';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

journey(
  'a customer pays two purchases back together, and rounds up later card payments',
  {},
  async ({ page, bank }) => {
    const alma = bank.find('alma.ricci');
    const [line] = alma?.lines ?? [];
    const [account, deposit] = alma?.accounts ?? [];
    assert(alma && line && account && deposit);
    await enter(page, 'alma.ricci');
    await activateToken(page, bank);

    await button(page, /Conti e Carte/)
      .or(page.getByRole('tab', { name: 'Conti e Carte' }))
      .click();
    await button(page, /^Tolvena/).click();
    await button(page, /^Rateizza: /)
      .nth(1)
      .click();
    await button(page, 'Aggiungi altri movimenti').click();
    await page.getByText('Totale non raggiunto').waitFor();
    await page.getByRole('checkbox', { name: /Libreria/ }).click();
    await page.getByText('Totale raggiunto').waitFor();
    await button(page, 'Conferma').click();
    await page.getByRole('radio', { name: /^3 rate/ }).click();
    await button(page, 'Conferma').click();
    await confirm(page);
    await page.getByText('Hai completato la tua').waitFor();
    assert.equal(availableOnLine(line), line.limit - 10_550);
    await button(page, 'Torna a Tolvena').click();
    await page.getByText('2.894,50').waitFor();
    await page.getByRole('tab', { name: /RATEIZZATI/ }).click();
    await page.getByText('Ferramenta Galli, Libreria Il Segnalibro').waitFor();

    await button(page, 'Indietro').click();
    await page.getByRole('tab', { name: /^CARTE/ }).click();
    await button(page, /^Bicanto/).click();
    await button(page, 'Attiva Bicanto').click();
    await page.getByRole('radio', { name: /^5 €/ }).click();
    await button(page, 'Avanti').click();
    await confirm(page);
    await page.getByText('Hai attivato il servizio Bicanto!').waitFor();
    roundUp(alma, account, bank.now(), 350, 'Forno Bellavista');
    assert.equal(deposit.movements.at(-1)?.cents, 150);
    await button(page, 'Carte di debito').click();
    await button(page, /^Bicanto/).click();
    await page.getByText('Forno Bellavista').waitFor();
  },
);

journey(
  'without a login, a loan is the same on the screen, in the printed quote and in the e-mail',
  {},
  async ({ page, bank }) => {
    await button(page, 'Entra').waitFor();
    await showScreen(page, 'Login', 'SimulatorePP');
    await page.getByRole('radio', { name: 'Auto', exact: true }).click();
    await button(page, 'Avanti').click();
    await page.getByRole('radio', { name: 'Auto usata' }).click();
    await button(page, 'Avanti').click();
    await page.getByRole('radio', { name: '6.000 €' }).click();
    await page.getByText(/6.000,00\s€ in 60 rate/).waitFor();
    await page.getByRole('slider').focus();
    await page.keyboard.press('ArrowRight');
    await page.getByText(/6.000,00\s€ in 72 rate/).waitFor();

    const printed = page.waitForRequest(/StampaPreventivoInSessioneServlet/);
    const document = page.waitForResponse(/PreventivoAreaClientiServlet/);
    await button(page, /^Preventivo/).click();
    assert.equal((await printed).headers()['selectedplan'], '6000-euro_72-mesi_senza-assicurazione');
    assert.equal((await document).status(), 200);

    await button(page, 'Avanti').click();
    await button(page, "Perché scegliere l'assicurazione?").click();
    await page.getByRole('radio', { name: '51 - 60' }).click();
    await page.getByRole('radio', { name: 'Sì', exact: true }).click();
    await button(page, 'Aggiungi Assicurazione').click();
    await button(page, "Aggiungi l'assicurazione").click();
    await page.getByText('72 mesi').waitFor();
    await button(page, 'Invia preventivo per email').click();
    await page.getByLabel('Nome').fill('Mario');
    await page.getByLabel('Email').fill('mario+casa@posta.example');
    await button(page, 'Invia').click();
    await page.getByText('Preventivo inviato con').waitFor();
    assert.match(bank.outbox[0]?.text ?? '', /6000-euro_72-mesi_assicurato-51-lavoro-a-rischio/);
  },
);
