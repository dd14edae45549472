import type { Customer } from './customer';
import { centsDue } from './loans';
import type { InstalmentLoan } from './loans';
import { availableOn, post } from './products';
import type { Account, CreditLine, Movement } from './products';
import { instalmentDue, payInstalment } from './repayments';

/** Takes the instalments of cards, credit lines and loans from the customers' accounts on their due date. */

type Debt = CreditLine | InstalmentLoan;

function movementTitle(debt: Debt): string {
  if (!('general' in debt)) return 'Rata prestito';
  if (debt.general.reference === 'XBD') return 'Rata Tolvena';
  return debt.cards.length > 0 ? 'Rata carta di credito' : 'Rata linea di credito';
}

export function instalmentMovement(debt: Debt, at: number, cents: number): Omit<Movement, 'number'> {
  const title = movementTitle(debt);
  return { at, cents: -cents, cause: '15', title, text: `${title} ${debt.dossierNumber}`.toUpperCase() };
}

/**
 * Takes the instalment from the customer's account. Returns false if the account has too little money. Always true for
 * accounts at other banks and for payments by slip, which are assumed to succeed.
 */
function payFromAccount(accounts: Account[], debt: Debt, at: number, cents: number): boolean {
  const account = debt.paidBySlip ? undefined : accounts.find(({ iban }) => iban === debt.iban);
  if (!account) return true;
  if (availableOn(account) < cents) return false;
  post(account, instalmentMovement(debt, at, cents));
  return true;
}

/**
 * Takes the instalments that are due at `at`. If the account has too little money, a card or line adds the debt to its
 * next instalment, and a loan adds an instalment at its end.
 */
export function collectInstalments(customers: Customer[], at: number): void {
  const accounts = customers.flatMap((customer) => customer.accounts);
  for (const { lines, loans } of customers) {
    for (const line of lines) {
      const { totale } = instalmentDue(line, at);
      if (totale > 0 && payFromAccount(accounts, line, at, totale)) payInstalment(line, at);
    }
    // The employer deducts the instalments of salary loans, so no account pays them.
    for (const loan of loans.filter(({ kind }) => kind === 'personal')) {
      const cents = centsDue(loan, at);
      if (cents > 0 && !payFromAccount(accounts, loan, at, cents)) loan.missedDates.push(at);
    }
  }
}
