import { startOfDay } from '../../App/Utils/dates';
import { isSignature } from '../../App/Utils/softToken';
import { data, error, OK } from '../answers';
import type { Bank, BankAnswer, Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation, operationsOf } from '../operations';
import type { Account } from '../products';
import { depositBehind } from '../sweeps';

const BASE = '/digitalbank/DepositAccountThresholdMng/rest/depositAccountThreshold/V1';

interface SweepBody {
  senderCurrentAccount?: { ibanBankingAccount?: string; ibanDepositAccount?: string };
  threshold?: number;
}

interface Planned {
  account: Account;
  /** The threshold in whole euros. Undefined ends the monthly transfers to the deposit account. */
  threshold?: number;
}

const sweep = operation<Planned>('Darvessa');

const currentAccount = ({ accounts }: Customer, iban = '') =>
  accounts.find((account) => account.kind === 'current' && account.iban === iban);

const isActive = ({ sweep: now }: Account) => now?.threshold !== undefined;

const canChange = ({ sweep: now }: Account, bank: Bank) =>
  !now || startOfDay(now.changed).getTime() < startOfDay(bank.now()).getTime();

const notAllowed = () => error('THR002', 'Soglia non modificabile');

function prepare(call: Call, bank: Bank, customer: Customer, wanted: 'new' | 'changed' | 'ended'): BankAnswer {
  const body = call.json<SweepBody>();
  const { senderCurrentAccount = {}, threshold = 0 } = body;
  const account = currentAccount(customer, senderCurrentAccount.ibanBankingAccount);
  const deposit = account && depositBehind(customer, account.iban);
  if (!account || deposit?.iban !== senderCurrentAccount.ibanDepositAccount)
    return error('THR001', 'Conto non trovato');
  const isAllowed = canChange(account, bank) && isActive(account) === (wanted !== 'new');
  if (!isAllowed || !Number.isInteger(threshold) || threshold < 1) return notAllowed();
  const planned = { account, threshold: wanted === 'ended' ? undefined : threshold };
  const signs = { a: deposit?.iban ?? '', b: String(threshold * 100) };
  return data({ ...body, ...OK, correlationId: sweep.prepare(bank, customer, planned, signs) });
}

/**
 * The phone signs the typed amount in cents, but the app sends only whole euros. So this tries all 100 amounts,
 * and puts the one that matches the signature into the prepared operation.
 */
function findSignedCents({ headers }: Call, bank: Bank, { tokens }: Customer): void {
  const prepared = operationsOf(bank).find(({ id }) => id === headers['x-rsacorrelationid']);
  const { a, b } = prepared?.signs ?? {};
  const signature = headers['x-otp'] ?? '';
  for (let cents = 0; prepared && cents < 100; cents += 1) {
    const signs = { a: a ?? '', b: String(Number(b) + cents) };
    if (!tokens.some(({ seed }) => isSignature(seed, JSON.stringify(signs), signature))) continue;
    prepared.signs = signs;
    return;
  }
}

const execute: Service = (call, bank, customer) => {
  findSignedCents(call, bank, customer);
  return sweep.execute(call, bank, customer, ({ account, threshold }) => {
    account.sweep = { threshold, changed: bank.now() };
    return data(OK);
  });
};

export const sweeps: Module = {
  services: {
    /** Says whether the customer owns both accounts in the request, the current account and the deposit account. */
    [`GET ${BASE}/holders`]: ({ query }, _bank, { accounts }) => {
      const named = query.getAll('dossierNumber').map(decipher);
      const own = accounts.filter(({ dossierNumber, record }) => named.includes(dossierNumber) && !record?.ownership);
      return data({ resultFlag: named.length === 2 && own.length === 2 });
    },

    [`GET ${BASE}/depositAccountThresholds`]: ({ query }, bank, customer) => {
      const account = currentAccount(customer, query.get('ibanBankingAccount') ?? '');
      if (!account) return error('THR001', 'Conto non trovato');
      return data({
        ...OK,
        upgradableFlag: canChange(account, bank),
        isActiveFlag: isActive(account),
        threshold: account.sweep?.threshold ?? null,
      });
    },

    [`POST ${BASE}/depositAccountThresholds`]: (call, bank, customer) => prepare(call, bank, customer, 'new'),
    [`POST ${BASE}/depositAccountThresholds/execute`]: execute,
    [`POST ${BASE}/depositAccountThresholdUpdates`]: (call, bank, customer) => prepare(call, bank, customer, 'changed'),
    [`PUT ${BASE}/depositAccountThresholds`]: execute,
    [`POST ${BASE}/depositAccountThresholdDeletes`]: (call, bank, customer) => prepare(call, bank, customer, 'ended'),
    [`DELETE ${BASE}/depositAccountThresholds`]: execute,
  },
};
