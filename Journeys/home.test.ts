import assert from 'node:assert/strict';
import { journey } from './harness';
import { activateToken, enter, tryPassword, typeCode } from './steps';

journey('a customer sees their own money, moves about and leaves', {}, async ({ page, bank, url }) => {
  await enter(page, 'giulia.conti');
  await activateToken(page, bank);
  await page.getByRole('button', { name: /Conto Corrente.*6\.124,37 €/ }).waitFor();
  await page.getByRole('button', { name: /Conto Deposito/ }).waitFor();
  assert.equal(await page.getByText('Carta Zynera').count(), 0, "nobody else's card");

  // A payment that the bank takes in while the app is open.
  const account = bank.find('giulia.conti')?.accounts.find(({ kind }) => kind === 'current');
  await fetch(`${url}/sandbox/movements`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ dossierNumber: account?.dossierNumber, cents: -10_000, text: 'Vivaio La Serra' }),
  });
  await page.getByRole('tab', { name: 'Conti e Carte' }).click();
  await page.getByText('Vivaio La Serra').first().waitFor();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /Conto Corrente.*6\.024,37 €/ }).waitFor();

  await page.getByRole('button', { name: 'Nascondi il saldo' }).first().click();
  await page.getByRole('button', { name: 'Operazioni', exact: true }).click();
  await page.getByRole('button', { name: 'Aggiungi operazione' }).click();
  for (const name of ['Ricariche telefoniche', 'Bonifici']) {
    await page.getByRole('button', { name: `Aggiungi ${name}` }).click();
  }
  await page.getByRole('button', { name: 'Salva Modifiche' }).click();
  await page.getByRole('button', { name: 'Modifica: Preferite' }).waitFor();
  await page.getByRole('button', { name: 'Chiudi' }).click();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Esci' }).click();
  await page.getByRole('button', { name: 'Entra' }).click();
  await tryPassword(page);
  await page.getByRole('button', { name: 'Mostra il saldo' }).first().waitFor();
  await page.getByRole('button', { name: 'Operazioni', exact: true }).click();
  const tiles = page.getByRole('dialog').getByRole('button', { name: /^(Ricariche telefoniche|Bonifici)$/ });
  await tiles.first().waitFor();
  assert.deepEqual((await tiles.allInnerTexts()).slice(0, 2), ['Ricariche\ntelefoniche', 'Bonifici'], 'in their order');
});

journey("the Trivex edition shows the line's card", { settings: { APP: 'TRIVEX' } }, async ({ page, bank }) => {
  await enter(page, 'anna.neri');
  await typeCode(page, bank);
  await page.getByRole('button', { name: /Brivelto Trivex.*\d,\d\d €/ }).waitFor();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Esci' }).click();
  await page.getByRole('button', { name: 'Entra' }).waitFor();
});
