import type { Page } from 'playwright-core';
import type { Bank } from '../Sandbox/bank';

export async function enter(page: Page, username: string, password = 'Segreta1'): Promise<void> {
  await page.getByRole('button', { name: 'Entra' }).click();
  await page.getByLabel('Nome utente').fill(username);
  await tryPassword(page, password);
}

export async function tryPassword(page: Page, password = 'Segreta1'): Promise<void> {
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Entra' }).click();
}

export async function typeCode(page: Page, bank: Bank): Promise<void> {
  await page.getByText('Codice di conferma').waitFor();
  await page.keyboard.type(bank.outbox.find(({ code }) => code)?.code ?? '');
  await page.getByRole('button', { name: 'Conferma' }).click();
}

/** Activates the mobile token after a customer's first login, so that the phone signs operations from now on. */
export async function activateToken(page: Page, bank: Bank, name = 'Casa'): Promise<void> {
  await page.getByRole('button', { name: 'Attiva il mobile token' }).click();
  await page.getByLabel('Nome mobile token').fill(name);
  await page.getByRole('button', { name: 'Conferma' }).click();
  await typeCode(page, bank);
  await page.getByText('è stato attivato').waitFor();
  await page.getByRole('button', { name: 'Entra' }).click();
}

export const press = (page: Page, name: string | RegExp): Promise<void> =>
  page.getByRole('button', { name, exact: true }).click();

export const next = (page: Page): Promise<void> => press(page, 'Avanti');

export async function openOperations(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: 'Operazioni', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
}

/** Confirms an operation's summary with the password. Clicks each button twice, as impatient customers do. */
export async function confirm(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Conferma con PASSWORD' }).dblclick();
  await givePassword(page);
}

export async function givePassword(page: Page): Promise<void> {
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox', { name: 'Password' }).fill('Segreta1');
  await dialog.getByRole('button', { name: 'Conferma', exact: true }).dblclick();
}
