import { printDate } from '../../Utils/dates';
import type { DateLike } from '../../Utils/dates';

export type ExportFormat = 'xlsx' | 'pdf';

/** What an export writes: texts only, as the customer reads them. */
export interface ExportTable {
  titles: string[];
  rows: string[][];
}

export const EXPORT_NAME = 'Esportazione lista';

const colors = new Map([
  ['CARTA', 'ED6728'],
  ['PRESTITO', '009FE3'],
  ['CC', '00797B'],
  ['CD', 'E24F83'],
]);

/** The colour of a table's head, as six hexadecimal digits: by the first word of the product's label. */
export const getColor = (label?: string | null): string =>
  label ? (colors.get((label.split(' ')[0] ?? '').toUpperCase()) ?? '90BF21') : '5BBA6F';

const accountNames = new Map([
  ['CC', 'Conto Corrente n. '],
  ['CD', 'Conto Deposito n. '],
]);

/** The line that names the account; empty unless both are known. */
export function accountLine(productType?: string | null, dossierNumber?: string | null): string {
  const name = accountNames.get(productType ?? '');
  return name && dossierNumber ? name + dossierNumber : '';
}

/** The line that names the period; empty unless both ends are known. */
export const periodLine = (start?: DateLike | null, end?: DateLike | null, print = printDate): string =>
  start && end ? `Operazioni dal ${print(start)} al ${print(end)}` : '';
