/*
 * Statements are built in two stages. An account, credit line or loan is first reduced to a common
 * ledger of dated amounts with an opening date and a period length. The periods are then walked
 * backwards from the last completed one, and the entries of each are turned into printable lines.
 */
import { formatAmount } from '../App/Utils/amounts';
import { printDate } from '../App/Utils/dates';
import type { Customer } from './customer';
import { paymentsOf } from './loans';

/** The statements of accounts, cards and loans. They are generated from the movements, never stored. */

export interface Statement {
  id: string;
  title: string;
  published: number;
  /**
   * The statement is in the old archive. Account statements there can't be downloaded; those of other products need
   * another service.
   */
  isOld: boolean;
  lines: string[];
}

interface Entry {
  at: number;
  /**
   * Money spent is negative, so the total of a period is a plain sum.
   */
  cents: number;
  text: string;
}

interface Ledger {
  opened: number;
  entries: Entry[];
  monthsApart: number;
}

function ledgerOf({ accounts, lines, loans }: Customer, dossierNumber: string, now: number): Ledger | undefined {
  const hasDossier = (product: { dossierNumber: string }) => product.dossierNumber === dossierNumber;
  const account = accounts.find(hasDossier);
  if (account)
    return { opened: account.opened, monthsApart: 1, entries: account.movements.filter(({ pending }) => !pending) };
  const line = lines.find(hasDossier);
  if (line) {
    // A partly cancelled purchase counts for what is left: 5_000 cents with 2_000 cancelled gives
    // -3_000.
    const spent = line.uses.map(({ at, cents, cancelled = 0, shop }) => ({ at, cents: cancelled - cents, text: shop }));
    // Interest gets an entry of its own beside the payment it belongs to; a payment without
    // interest adds none.
    const costs = line.payments.flatMap(({ at, interest = 0 }) =>
      interest ? [{ at, cents: -interest, text: 'Interessi e commissioni' }] : [],
    );
    return { opened: line.opened, monthsApart: 1, entries: [...spent, ...line.payments, ...costs] };
  }
  const loan = loans.find(hasDossier);
  return loan && { opened: loan.signed, monthsApart: 12, entries: paymentsOf(loan, now) };
}

const NEWEST = 12;

/** The statements of an account, card or loan, newest first. Undefined: the customer has no such product. */
export function statementsOf(customer: Customer, dossierNumber: string, now: number): Statement[] | undefined {
  const ledger = ledgerOf(customer, dossierNumber, now);
  if (!ledger) return undefined;
  const { opened, entries, monthsApart } = ledger;
  const statements: Statement[] = [];
  const today = new Date(now);
  // A yearly statement covers January to December.
  let end = new Date(today.getFullYear(), monthsApart === 12 ? 0 : today.getMonth(), 1);
  // The limit is "<=" to let one more statement through after the twelve recent ones, so there are
  // at most 13 and the last is marked as old. A period that ends at or before the opening is left
  // out.
  while (end.getTime() > opened && statements.length <= NEWEST) {
    // Date carries negative months over: one month before January 2027 is December 2026.
    const start = new Date(end.getFullYear(), end.getMonth() - monthsApart, 1);
    const period = monthsApart === 12 ? start.getFullYear() : printDate(start).slice(3);
    // The start belongs to the period and the end does not, so an entry at midnight on 1 May
    // counts for May and not also for April.
    const booked = entries.filter(({ at }) => at >= start.getTime() && at < end.getTime());
    statements.push({
      id: `${dossierNumber}-${printDate(start).slice(3).replace('/', '')}`,
      title: `${monthsApart === 12 ? 'Rendiconto annuale' : 'Estratto conto'} ${period}`,
      published: end.getTime() + 9 * 3_600_000,
      isOld: statements.length === NEWEST,
      lines: [
        `${customer.person.name} ${customer.person.surname} - Numero pratica ${dossierNumber}`,
        '',
        ...booked
          .toSorted((a, b) => a.at - b.at)
          .map(({ at, cents, text }) => `${printDate(at)}   ${formatAmount(cents)} EUR   ${text.slice(0, 70)}`),
        '',
        `Totale del periodo: ${formatAmount(booked.reduce((all, { cents }) => all + cents, 0))} EUR`,
      ],
    });
    end = start;
  }
  return statements;
}
