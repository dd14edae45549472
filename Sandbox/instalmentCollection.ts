import type { Customer } from './customer';
import { centsDue } from './loans';
import type { InstalmentLoan } from './loans';
import { availableOn, post } from './products';
import type { Account, CreditLine, Movement } from './products';
import { instalmentDue, payInstalment } from './repayments';

/** Instalments of cards, credit lines and loans, taken on their day from the accounts that pay them. */

type Debt = CreditLine | InstalmentLoan;

function movementTitle(debt: Debt): string {
  if (!('general' in debt)) return 'Rata prestito';
  if (debt.general.reference === 'XBD') return 'Rata Tolvena';
  return debt.cards.length > 0 ? 'Rata carta di credito' : 'Rata linea di credito';
}

/** As the account that pays it has it. */
export function instalmentMovement(debt: Debt, at: number, cents: number): Omit<Movement, 'number'> {
  const title = movementTitle(debt);
  return { at, cents: -cents, cause: '15', title, text: `${title} ${debt.dossierNumber}`.toUpperCase() };
}

/** Whether it is paid: the bank sees no account but its own, and trusts that others have the money. */
function payFromAccount(accounts: Account[], debt: Debt, at: number, cents: number): boolean {
  const account = debt.paidBySlip ? undefined : accounts.find(({ iban }) => iban === debt.iban);
  if (!account) return true;
  if (availableOn(account) < cents) return false;
  post(account, instalmentMovement(debt, at, cents));
  return true;
}

/** What an account can't pay stays owed: it comes with the next instalment, or after the last one. */
export function collectInstalments(customers: Customer[], at: number): void {
  const accounts = customers.flatMap((customer) => customer.accounts);
  for (const { lines, loans } of customers) {
    for (const line of lines) {
      const { totale } = instalmentDue(line, at);
      if (totale > 0 && payFromAccount(accounts, line, at, totale)) payInstalment(line, at);
    }
    // What is held back from the salary never reaches an account.
    for (const loan of loans.filter(({ kind }) => kind === 'personal')) {
      const cents = centsDue(loan, at);
      if (cents > 0 && !payFromAccount(accounts, loan, at, cents)) loan.missedDates.push(at);
    }
  }
}
