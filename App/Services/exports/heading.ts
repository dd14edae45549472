import { printDate } from '../../Utils/dates';
import type { DateLike } from '../../Utils/dates';

export type ExportFormat = 'xlsx' | 'pdf';

/** The table of an exported file. All cells are texts, with dates and amounts already formatted. */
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

/** The colour of a table's header row, as six hex digits. The first word of the product's label decides. */
export const getColor = (label?: string | null): string =>
  label ? (colors.get((label.split(' ')[0] ?? '').toUpperCase()) ?? '90BF21') : '5BBA6F';

const accountNames = new Map([
  ['CC', 'Conto Corrente n. '],
  ['CD', 'Conto Deposito n. '],
]);

/** The line with an exported list's account: "Conto Corrente n. 123". Empty if the type or the number is missing. */
export function accountLine(productType?: string | null, dossierNumber?: string | null): string {
  const name = accountNames.get(productType ?? '');
  return name && dossierNumber ? name + dossierNumber : '';
}

/** The line with an exported list's period: "Operazioni dal 01/03/2026 al 31/03/2026". Empty if a date is missing. */
export const periodLine = (start?: DateLike | null, end?: DateLike | null, print = printDate): string =>
  start && end ? `Operazioni dal ${print(start)} al ${print(end)}` : '';
