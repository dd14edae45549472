import { data, done, error, OK, refused } from '../answers';
import type { Call, Module } from '../bank';
import type { Customer } from '../customer';
import { operation } from '../operations';
import { availableOnLine, lendsCash, post } from '../products';
import type { CreditLine } from '../products';
import { repaymentBy } from '../repayments';

const CASH = '/digitalbank/CardCashTransferMng/rest/cardCashTransfer/V1/cardCashTransfers';

/** The smallest cash advance, in cents. */
const MIN_CASH_ADVANCE = 2500;

interface CashBody {
  cardCashTransfer?: { amount?: number };
  refundType?: string;
  senderCard?: { idCard?: string };
}

interface CashAdvance {
  line: CreditLine;
  cents: number;
  refundType: string;
}

function cashAdvanceOf(call: Call, { lines }: Customer): CashAdvance | undefined {
  const { cardCashTransfer, refundType = '', senderCard } = call.json<CashBody>();
  const line = lines.find(({ dossierNumber }) => dossierNumber === senderCard?.idCard);
  const cents = Math.round((cardCashTransfer?.amount ?? 0) * 100);
  return line && ['RA', 'FM'].includes(refundType) ? { line, cents, refundType } : undefined;
}

const canPayOut = ({ line, cents }: CashAdvance, now: number) =>
  cents >= MIN_CASH_ADVANCE && cents <= availableOnLine(line) && lendsCash(line, now);

const cashAdvance = operation<CashAdvance & { customer: Customer }>('Anticipo contanti', {
  wrongPassword: ['G001', 'PVM-XML-106027: password non valida'],
  isSame(call, { customer, line, cents, refundType }) {
    const sent = cashAdvanceOf(call, customer);
    return sent?.line === line && sent.cents === cents && sent.refundType === refundType;
  },
});

const tooMuch = () => error('CCT002', 'Importo non disponibile');

const LOCK_REASONS = ['P', 'R', 'D'];

export const creditCards: Module = {
  services: {
    'POST /clienti/pmc/appjson/BloccoCartaServlet': (call, _bank, { lines }) => {
      const { motivo = '', numeroConto, pan } = call.json<Record<string, string>>();
      const line = lines.find(({ dossierNumber }) => dossierNumber === numeroConto);
      const card = line?.cards.find(({ number }) => number === pan);
      if (!card || !LOCK_REASONS.includes(motivo)) return refused('Carta non trovata');
      // "W" means that the card waits for its activation: the customer can lock it all the same.
      if (card.blocked && card.blocked !== 'W') return refused('Carta già bloccata');
      card.blocked = motivo;
      return done({});
    },

    [`POST ${CASH}`]: (call, bank, customer) => {
      const advance = cashAdvanceOf(call, customer);
      if (!advance) return error('CCT001', 'Richiesta non valida');
      if (!canPayOut(advance, bank.now())) return tooMuch();
      const signs = { a: advance.line.iban || advance.line.dossierNumber, b: String(advance.cents) };
      return data({ ...OK, correlationId: cashAdvance.prepare(bank, customer, { ...advance, customer }, signs) });
    },

    [`POST ${CASH}/*`]: (call, bank, customer) =>
      cashAdvance.execute(
        call,
        bank,
        customer,
        (advance) => {
          // Check again: the customer may have used the card since the cash advance was prepared.
          if (!canPayOut(advance, bank.now())) return tooMuch();
          const { line, cents, refundType } = advance;
          const at = bank.now();
          line.uses.push({ at, shop: 'ANTICIPO CONTANTI', cents, ...repaymentBy(refundType) });
          const account = customer.accounts.find(({ iban }) => iban === line.iban);
          if (account) post(account, { at, cents, cause: '48', text: 'ANTICIPO CONTANTI DA CARTA DI CREDITO' });
          return data({});
        },
        call.rest[0],
      ),
  },
};
