import { formatAmount, formatEuros, formatPercent, printValuta } from '../../../Utils/amounts';
import { formatDate, printDate } from '../../../Utils/dates';
import { getAmount } from '../../../Utils/movementRows';
import type { Movement } from '../MovementItem';
import type { MovementDetail } from '../MovementList/TransactionHistoryService';
import { texts } from './texts';

const { conto, carta } = texts;

interface DetailRow {
  title: string;
  value?: string | null;
}

const filled = (rows: DetailRow[]) => rows.filter(({ value }) => value);

const inEuros = (cents: number | null | undefined) => (cents == null ? undefined : formatEuros(cents));

/** The bank's codes for transfers. Only for transfers does the bank know sender, recipient and reason. */
const transfers = ['26', '48', '27', '39', 'ZX', 'ZL', 'ZI'];

export const isTransfer = ({ abiCausal }: Movement): boolean => transfers.includes(abiCausal ?? '');

/** The details of an account's movement. `detail` is undefined while it loads, and null if the bank has none. */
export function accountRows(movement: Movement, detail?: MovementDetail | null): DetailRow[] {
  const { descrizione, importoFin, currencyDate, dataTransazione } = movement;
  const listed = currencyDate ? formatDate(currencyDate) : printDate(dataTransazione?.time);
  return filled([
    { title: conto.description, value: descrizione },
    { title: conto.amount, value: inEuros(Math.abs(importoFin ?? 0)) },
    { title: conto.reason, value: detail?.reason },
    { title: conto.date, value: detail === undefined ? '' : printDate(detail?.executionDate) || listed },
    { title: conto.sender, value: detail?.sender },
    { title: conto.receiver, value: detail?.recipient },
  ]);
}

export function creditRows(movement: Movement): DetailRow[] {
  const { insegna, dataTransazione, importoFinValuta, valuta, descrizioneUtilizzo } = movement;
  const inCurrency = importoFinValuta == null ? '' : formatAmount(importoFinValuta) + printValuta(valuta);
  return filled([
    { title: carta.description, value: insegna },
    { title: carta.date, value: printDate(dataTransazione?.time) },
    { title: carta.amount, value: inEuros(getAmount(movement)) },
    { title: carta.currencyAmount, value: inCurrency },
    { title: carta.repayment, value: descrizioneUtilizzo },
  ]);
}

function instalments({ tipoRimborso, durata, importoMensPromo, data1Scadenza }: Movement): string {
  if (Number(tipoRimborso) === 0 || Number(tipoRimborso) === 9) return '';
  const start = data1Scadenza ? ` a partire da ${formatDate(data1Scadenza)}` : '';
  return `${durata ?? ''} rate da ${formatEuros(importoMensPromo)}${start}`;
}

/** The repayment plan of a promotional purchase. Empty for other purchases. */
export function promotionRows(movement: Movement): DetailRow[] {
  if (movement.descrizioneUtilizzo !== 'Promozionale') return [];
  const { tan, taeg, totaleDaRimborsare, importoCommissione } = movement;
  return [
    { title: carta.rate, value: instalments(movement) },
    { title: carta.tan, value: formatPercent(tan) },
    { title: carta.taeg, value: formatPercent(taeg) },
    { title: carta.deze, value: inEuros(totaleDaRimborsare) },
    { title: carta.comm, value: inEuros(importoCommissione) },
  ];
}
