import { formatAmount } from '../../App/Utils/amounts';
import { data, error, OK } from '../answers';
import type { Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import type { DebitCard } from '../products';
import { changeOf, referenceOf, totalOf } from '../savings';

/** Rounding card payments up: whether it is done, what has come of it, and how customers begin and end it. */

const BASE = '/digitalbank/SmartSavingMng/rest/smartSaving/V1';

interface Wish {
  smartsaving?: {
    roundingThreshold?: string;
    dossierNumber?: string;
    bankAccount?: { iban?: string };
    depositAccount?: { iban?: string };
  };
}

interface Planned {
  card: DebitCard;
  threshold: 1 | 5;
  deposit: string;
}

const saving = operation<Planned>('Bicanto', {
  partnerHeaders: ['x-pin'],
  wrongPassword: ['006FAF9014', 'Password errata'],
});

const notFound = () => error('SAV001', 'Carta non trovata');
const notAllowed = () => error('SAV002', 'Servizio non attivabile');

const cardOf = ({ debitCards }: Customer, key: string | null = '') =>
  debitCards.find(({ dossierNumber }) => dossierNumber === decipher(key ?? ''));

/** Card, current account and deposit account have to belong together. */
function read(customer: Customer, { smartsaving = {} }: Wish): Planned | undefined {
  const { roundingThreshold, dossierNumber, bankAccount, depositAccount } = smartsaving;
  const card = cardOf(customer, dossierNumber);
  const deposit = customer.accounts.find(({ iban }) => iban === decipher(depositAccount?.iban ?? ''));
  const threshold = roundingThreshold === '1' ? 1 : roundingThreshold === '5' ? 5 : undefined;
  if (!card || !deposit || !threshold || card.iban !== decipher(bankAccount?.iban ?? '')) return undefined;
  return referenceOf(customer, deposit) === card.iban ? { card, threshold, deposit: deposit.dossierNumber } : undefined;
}

const prepare =
  (isActive: boolean): Service =>
  (call, bank, customer) => {
    const planned = read(customer, call.json<Wish>());
    if (!planned || (planned.card.savings?.status === 'ATT') !== isActive) return notAllowed();
    const deposit = customer.accounts.find(({ dossierNumber }) => dossierNumber === planned.deposit);
    const signs = { a: deposit?.iban ?? '', b: String(planned.threshold) };
    return data({ otp: { correlationId: saving.prepare(bank, customer, planned, signs) } });
  };

const execute: Service = (call, bank, customer) =>
  saving.execute(call, bank, customer, ({ card, threshold, deposit }) => {
    card.savings = { roundUps: card.savings?.roundUps ?? [], status: 'ATT', threshold, deposit };
    return data(OK);
  });

export const savings: Module = {
  services: {
    [`GET ${BASE}/savings`]: ({ query }, _bank, customer) => {
      const card = cardOf(customer, query.get('dossierNumber'));
      if (!card) return notFound();
      const { savings: now } = card;
      return data({
        smartsaving: now
          ? { status: now.status, roundingThreshold: now.threshold, totalAccumulated: formatAmount(totalOf(now)) }
          : null,
      });
    },

    /** Where nothing was saved yet there is no list. */
    [`GET ${BASE}/smartsavings/*`]: ({ query }, _bank, customer) => {
      const roundUps = cardOf(customer, query.get('dossierNumber'))?.savings?.roundUps ?? [];
      const list = roundUps.map(({ id, at, shop, saved }) => ({
        idAmountSmartSaving: id,
        amountSmartSaving: saved,
        merchant: shop,
        insertionDate: at,
      }));
      return data({ transactionList: list.length > 0 ? { smartSavingTransaction: list } : {} });
    },

    [`GET ${BASE}/savingTransactions/*`]: ({ rest: [deposit = ''], query }, _bank, { debitCards }) => {
      const found = debitCards
        .flatMap((card) => (card.savings?.deposit === decipher(deposit) ? card.savings.roundUps : []))
        .find(({ id }) => id === query.get('identificationKey'));
      if (!found) return error('SAV003', 'Risparmio non trovato');
      const { at, shop, paid, saved, threshold } = found;
      return data({
        smartsaving: {
          merchant: shop,
          insertionDate: at,
          smartSavingThreshold: threshold,
          importTransaction: paid,
          importSmartSaving: saved,
        },
      });
    },

    /** What the last six months' card payments would have left. */
    [`POST ${BASE}/simulates`]: (call, bank, { accounts }) => {
      const { senderCurrentAccount, threshold = 1 } = call.json<{
        senderCurrentAccount?: { iban?: string };
        threshold?: number;
      }>();
      const account = accounts.find(({ iban }) => iban === decipher(senderCurrentAccount?.iban ?? ''));
      const since = bank.now() - 182 * 86_400_000;
      const payments = account?.movements.filter(({ at, cause }) => cause === '43' && at > since) ?? [];
      const cents = payments.reduce((all, payment) => all + changeOf(-payment.cents, threshold), 0);
      return data({ simulate: { totalAmount: formatAmount(cents) } });
    },

    [`POST ${BASE}/savings`]: prepare(false),
    [`POST ${BASE}/savings/*`]: execute,
    [`POST ${BASE}/updateSavings`]: prepare(true),
    [`PUT ${BASE}/savings/*`]: execute,

    [`DELETE ${BASE}/savings/*`]: ({ rest: [key] }, _bank, customer) => {
      const card = cardOf(customer, key);
      if (card?.savings?.status !== 'ATT') return notAllowed();
      card.savings = { ...card.savings, status: 'DIS' };
      return data(OK);
    },
  },
};
