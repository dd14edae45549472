import { useState } from 'react';
import type { BankAccount } from '../../Models/products';
import { formatEuros } from '../../Utils/amounts';

/** Which accounts may pay, by the account's state and the customer's ownership. */
interface PayingRule {
  positions: string[];
  /** Kinds of ownership that can't pay. "PRC": the customer acts for the holder. "DEL": by delegation. */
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

/** Undefined if the bank hasn't sent the balance. */
export const balanceText = ({ availableBalance }: Pick<BankAccount, 'availableBalance'>): string | undefined =>
  availableBalance == null ? undefined : formatEuros(availableBalance);

/** A line for each amount that the bank has sent: "Saldo disponibile 12,00 €". Undefined if it has sent none. */
export const balanceNote = (
  ...balances: [label: string, cents: number | string | null | undefined][]
): string | undefined =>
  balances.flatMap(([label, cents]) => (cents == null ? [] : `${label} ${formatEuros(cents)}`)).join('\n') || undefined;

/**
 * Old payments name their account by its number, which is a part of the IBAN. If the bank sends it as a number, it lacks
 * the zeros before its digits, and could be found in another account's IBAN.
 */
export const hasNumber = (
  { iban }: Pick<BankAccount, 'iban'>,
  accountNumber: string | number | null | undefined,
): boolean => {
  const number = typeof accountNumber === 'number' ? String(accountNumber).padStart(12, '0') : accountNumber?.trim();
  return !!number && !!iban?.includes(number);
};

/**
 * The customer's choice of an account. Until they choose, it is the `proposed` account of an old payment, or the only
 * account. If the chosen account is no longer offered, the customer has to choose again, unless only one is left.
 */
export function useAccountChoice<Product extends { dossierNumber: string }>(
  accounts: Product[],
  proposed?: (account: Product) => boolean,
) {
  /** The chosen account's dossier number. Null: that account is no longer offered, and `proposed` isn't used again. */
  const [chosen, choose] = useState<string | null>();
  const found = accounts.find(({ dossierNumber }) => dossierNumber === chosen);
  if (chosen && !found) choose(null);
  const single = accounts.length === 1 ? accounts[0] : undefined;
  const account = found ?? (chosen === undefined && proposed ? accounts.find(proposed) : undefined) ?? single;
  return { account, choose: (dossierNumber: string) => choose(dossierNumber) };
}

/** The dossier number that all of these payments share, if any. */
export function commonAccount(payments: (object & { dossierNumber?: string })[] = []): string | undefined {
  const [first] = payments;
  return payments.every(({ dossierNumber }) => dossierNumber === first?.dossierNumber)
    ? first?.dossierNumber
    : undefined;
}
