import type { AccountMovementRow, AccountTransaction, MovementRow } from '../Models/movements';
import type { IdProduct } from '../Models/products';
import { parseAmountTransaction } from './amounts';
import { getCauseText } from './causes';
import { toDate } from './dates';

const CASH_MACHINE_CAUSE = '41';
const SHOP_CAUSE = '43';

type Described = Pick<AccountTransaction, 'abiCausal' | 'description' | 'reason'>;

/**
 * Shortens descriptions to 112 characters, except those of cash machines and of movements without a cause code. Removes
 * "MCC:5411" before a shop's name.
 */
function cleanDescriptionTransaction({ abiCausal, description }: Described): string {
  const text = description ?? '';
  if (!abiCausal || abiCausal === CASH_MACHINE_CAUSE) return text;
  const short = text.slice(0, 112);
  return abiCausal === SHOP_CAUSE ? short.replace(/^MCC:\s?\d{4}\s?/, '') : short;
}

/**
 * Finds the shop, the payee or the sender. In descriptions of transfers, the name is between the word "A" or "DA" and
 * the IBAN. Without such a name, returns the reason or the whole description.
 */
export function counterpartyOf(movement: Described): string {
  const text = cleanDescriptionTransaction(movement);
  return / (?:A|DA) (.+?) [A-Z]{2}\d{2}[A-Z\d]{11,30}\b/.exec(text)?.[1] ?? (movement.reason || text);
}

function toRow(movement: AccountTransaction, isNotCounted: boolean, label: string): AccountMovementRow {
  const { abiCausal, provenanceCode, currencyDate, executionDate, reason, shortDescription, sign } = movement;
  const cents = parseAmountTransaction(movement.amount) ?? 0;
  const title = isNotCounted ? reason : shortDescription || getCauseText(abiCausal, provenanceCode);
  const date = isNotCounted ? executionDate : currencyDate;
  return {
    insegna: title ?? '',
    abiCausal,
    // If the title is only the kind of movement, add the shop, the payee or the sender.
    descrizioneUtilizzo: label || (isNotCounted || shortDescription ? '' : counterpartyOf(movement)),
    descrizione: cleanDescriptionTransaction(movement),
    // The bank sends reserved amounts without a sign: these are debits.
    importoFin: sign === 'MINUS' || (isNotCounted && !sign) ? -cents : cents,
    dataTransazione: { time: date ? toDate(date).getTime() : null },
    operationNumber: movement.operationNumber,
    reason,
    installmentFlag: movement.installmentFlag,
    currencyDate,
    provenanceCode,
    ...(isNotCounted && { isNotCounted }),
  };
}

export function formatBDTransactionIntoBAU(
  booked: AccountTransaction[],
  notBooked: AccountTransaction[],
  notBookedLabel: string,
  bookedLabel: string,
): AccountMovementRow[] {
  const rows = [
    ...booked.map((movement) => toRow(movement, false, bookedLabel)),
    ...notBooked.map((movement) => toRow(movement, true, notBookedLabel)),
  ];
  return rows.sort((a, b) => (b.dataTransazione.time ?? 0) - (a.dataTransazione.time ?? 0));
}

/** True for a card payment that was refunded in full. */
export const isAmountPositive = ({ importoFin, importoAnnulla }: MovementRow): boolean =>
  !importoFin && Boolean(importoAnnulla);

/** The amount in cents. For a card payment that was refunded in full, the refund. */
export const getAmount = (row: MovementRow): number =>
  (isAmountPositive(row) ? row.importoAnnulla : row.importoFin) ?? 0;

/** Provenance codes of savings transfers, which round payments up and save the difference. */
const savings = ['0672', '0801', '0809', '0825'];

/** The icon of a movement; empty for products whose movements have no icons. */
export function checkAmountForIcon(
  product: IdProduct | undefined,
  row: MovementRow & Pick<AccountMovementRow, 'abiCausal' | 'provenanceCode'>,
) {
  if (product !== 'CA' && product !== 'C_COR') return '';
  if (product === 'CA' && !isAmountPositive(row)) return 'icona-out';
  const direction = (row.importoFin ?? 0) < 0 ? 'out' : 'in';
  if (row.abiCausal === '34' && savings.includes(row.provenanceCode ?? '')) return 'icon-zyner-bicanto-darvessa';
  return ['26', '34', '48'].includes(row.abiCausal ?? '')
    ? (`icon-zyner-bonifico-giroconto-${direction}` as const)
    : (`icona-${direction}` as const);
}
