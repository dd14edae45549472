import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { journey } from './harness';
import { enter, typeCode } from './steps';

async function download(page: Page, name: RegExp): Promise<{ name: string; text: string }> {
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name }).first().click();
  const file = await saved;
  return { name: file.suggestedFilename(), text: readFileSync(await file.path(), 'latin1') };
}

journey('a customer downloads a credit card’s statement and contract', {}, async ({ page, bank }) => {
  await enter(page, 'fabio.sala');
  await typeCode(page, bank);
  const [card] = bank.find('fabio.sala')?.lines ?? [];
  await page.getByText('Conti e Carte').click();
  await page.getByRole('button', { name: /Estratto conto e/ }).click();
  const statement = await download(page, /^Scarica: Estratto conto/);
  assert.match(statement.name, /^Estratto conto \d\d-\d{4}\.pdf$/);
  assert.match(statement.text, new RegExp(`^%PDF.*${card?.dossierNumber}`, 's'));

  await page.getByRole('button', { name: 'Indietro' }).click();
  await page.getByRole('button', { name: /^Carta Zynera/ }).click();
  await page.getByRole('heading', { name: /^Dettaglio CARTA ZYNERA/ }).waitFor();
  assert.match(
    (await download(page, /^Scarica: Copia contratto/)).text,
    new RegExp(`Contratto n. ${card?.dossierNumber}`),
  );
});
