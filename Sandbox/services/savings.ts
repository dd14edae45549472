import { formatAmount } from '../../App/Utils/amounts';
import { data, error, OK } from '../answers';
import type { Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import type { DebitCard } from '../products';
import { changeOf, referenceOf, totalOf } from '../savings';

/** The savings plan that rounds card payments up: its state, savings, simulation, start and end. */

const BASE = '/digitalbank/SmartSavingMng/rest/smartSaving/V1';

interface SavingBody {
  smartsaving?: {
    roundingThreshold?: string;
    dossierNumber?: string;
    bankAccount?: { iban?: string };
    depositAccount?: { iban?: string };
  };
}

interface SavingPlan {
  card: DebitCard;
  threshold: 1 | 5;
  deposit: string;
}

const saving = operation<SavingPlan>('Bicanto', {
  partnerHeaders: ['x-pin'],
  wrongPassword: ['006FAF9014', 'Password errata'],
});

const notFound = () => error('SAV001', 'Carta non trovata');
const notAllowed = () => error('SAV002', 'Servizio non attivabile');

const cardOf = ({ debitCards }: Customer, key: string | null = '') =>
  debitCards.find(({ dossierNumber }) => dossierNumber === decipher(key ?? ''));

/**
 * Reads the savings plan from the request. Undefined unless the card and both accounts belong together, and the
 * threshold is 1 or 5 euros.
 */
function read(customer: Customer, { smartsaving = {} }: SavingBody): SavingPlan | undefined {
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
    const plan = read(customer, call.json<SavingBody>());
    if (!plan || (plan.card.savings?.status === 'ATT') !== isActive) return notAllowed();
    const deposit = customer.accounts.find(({ dossierNumber }) => dossierNumber === plan.deposit);
    const signs = { a: deposit?.iban ?? '', b: String(plan.threshold) };
    return data({ otp: { correlationId: saving.prepare(bank, customer, plan, signs) } });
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

    /** Lists the savings of a card. Before the first one, the answer has no `smartSavingTransaction` field. */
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
