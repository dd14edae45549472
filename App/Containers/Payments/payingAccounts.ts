import { useState } from 'react';
import type { BankAccount } from '../../Models/products';
import { formatEuros } from '../../Utils/amounts';

/** Which accounts may pay: by the state of the account, and by what the customer is to it. */
interface PayingRule {
  positions: string[];
  /** "PRC": the customer acts for the holder; "DEL": by delegation. */
  barred?: string[];
}

export const payingRules = {
  ownTransfer: { positions: ['OK', 'INA'], barred: ['PRC', 'DEL'] },
  f23: { positions: ['OK', 'INA'], barred: ['PRC', 'DEL'] },
  f24: { positions: ['OK', 'INA'], barred: ['DEL'] },
} satisfies Record<string, PayingRule>;

export function mayPay({ dossierPosition, ownership }: BankAccount, { positions, barred = [] }: PayingRule): boolean {
  return positions.includes(dossierPosition ?? '') && !barred.includes(ownership ?? '');
}

/** The balance as the cards of accounts show it. Undefined while the bank hasn't said it. */
export const balanceText = ({ availableBalance }: Pick<BankAccount, 'availableBalance'>): string | undefined =>
  availableBalance == null ? undefined : formatEuros(availableBalance);

/** Whether the account is the one that an old payment names by its number. */
export const hasNumber = ({ iban }: BankAccount, accountNumber: string | null | undefined): boolean => {
  const number = accountNumber?.trim();
  return !!number && !!iban?.includes(number);
};

/**
 * The customer's choice of an account, kept by its dossier number. A single account is taken, an old payment's `proposed`
 * until they choose. What is no longer offered is no choice any more, also when it is offered again.
 */
export function useAccountChoice<Product extends { dossierNumber: string }>(
  accounts: Product[],
  proposed?: (account: Product) => boolean,
) {
  /** Null: there was one. */
  const [chosen, choose] = useState<string | null>();
  const found = accounts.find(({ dossierNumber }) => dossierNumber === chosen);
  if (chosen && !found) choose(null);
  const single = accounts.length === 1 ? accounts[0] : undefined;
  const account = found ?? (chosen === undefined && proposed ? accounts.find(proposed) : undefined) ?? single;
  return { account, choose: (dossierNumber: string) => choose(dossierNumber) };
}

/** The account that all of these payments are of, if it is one. */
export function commonAccount(payments: { dossierNumber?: string }[] = []): string | undefined {
  const [first] = payments;
  return payments.every(({ dossierNumber }) => dossierNumber === first?.dossierNumber)
    ? first?.dossierNumber
    : undefined;
}
