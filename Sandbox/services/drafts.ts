/*
 * A banker's draft takes two requests. The first checks the account, the data and the balance,
 * then prepares an operation and returns its correlation ID; the second executes the operation,
 * checks the balance again and posts the draft and its fee to the account. The two print services
 * share `form`, which answers with a PDF and changes nothing. Amounts arrive in euros, but all
 * checks and postings use cents.
 */
import { data, error, OK } from '../answers';
import type { BankAnswer, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { makePdf } from '../pdf';
import { availableOn, post } from '../products';
import type { Account } from '../products';

/** Issues banker's drafts, and prints the forms for having a salary or a pension paid into an account. */

const BASE = '/digitalbank/ChequeMng/rest/cheque/V1/cheques';

/** The bank's fee for a banker's draft, in cents. */
const FEES = 250;

interface Cheque {
  iban?: string;
  recipient?: string;
  /** The draft's amount in euros. */
  amount?: number;
  deliveryMethod?: string;
}

const draft = operation<{ account: Account; cents: number; recipient: string }>('Assegno circolare', {
  wrongPassword: ['006FAF9014', 'Password errata'],
  // The amount is converted exactly as in the first request, so both give the same whole number:
  // 19.99 euros becomes 1999 cents, although the product in floating point is slightly less.
  isSame: (call, { cents, recipient }) => {
    const { cheque = {} } = call.json<{ cheque?: Cheque }>();
    return Math.round(Number(cheque.amount) * 100) === cents && cheque.recipient === recipient;
  },
});

/**
 * The IBAN arrives enciphered, so it is deciphered before the comparison. The result is undefined
 * if none of the customer's own accounts matches.
 */
const accountOf = ({ accounts }: Customer, iban = '') => accounts.find((account) => account.iban === decipher(iban));

function form(customer: Customer, iban: string | undefined, owner: string | null, title: string): BankAnswer {
  const account = accountOf(customer, iban);
  // A customer who manages the account for its owner must also send the account's dossier number.
  const isAllowed = account && (!account.record?.ownership || decipher(owner ?? '') === account.dossierNumber);
  if (!isAllowed) return error('PRT001', 'Conto non trovato', 404);
  const { name, surname } = customer.person;
  return {
    status: 200,
    headers: { 'content-type': 'application/pdf' },
    body: makePdf(title, [`Richiedente: ${name} ${surname}`, `IBAN: ${account.iban}`]),
  };
}

export const drafts: Module = {
  services: {
    [`POST ${BASE}`]: (call, bank, customer) => {
      const { cheque = {} } = call.json<{ cheque?: Cheque }>();
      const account = accountOf(customer, cheque.iban);
      const cents = Math.round(Number(cheque.amount) * 100);
      const { recipient = '' } = cheque;
      if (!account) return error('CHQ001', 'Conto non trovato');
      // A missing or unreadable amount becomes NaN. `!(cents > 0)` refuses it together with zero
      // and negative amounts, which `cents <= 0` would not do.
      if (!recipient.trim() || !(cents > 0)) return error('CHQ002', 'Dati mancanti');
      // The fee counts too: a draft of 100 euros needs 10250 cents available.
      if (availableOn(account) < cents + FEES) return error('CHQ003', 'Saldo insufficiente');
      const signs = { a: recipient, b: String(cents) };
      return data({
        cheque: { ...cheque, fees: FEES / 100 },
        correlationId: draft.prepare(bank, customer, { account, cents, recipient }, signs),
      });
    },

    [`POST ${BASE}/execute`]: (call, bank, customer) =>
      draft.execute(call, bank, customer, ({ account, cents, recipient }) => {
        // The balance may have dropped since the draft was prepared, so it is checked again before
        // anything is posted.
        if (availableOn(account) < cents + FEES) return error('CHQ003', 'Saldo insufficiente');
        const at = bank.now();
        const title = 'Assegno circolare';
        const text = `ASSEGNO CIRCOLARE A ${recipient}`.toUpperCase();
        // The draft and its fee are two movements with the same time. For 100 euros the account
        // gets -10000 and then -250 cents.
        post(account, { at, cents: -cents, cause: '10', title, text, recipient });
        post(account, { at, cents: -FEES, cause: '16', text: 'COMMISSIONI ASSEGNO CIRCOLARE' });
        return data(OK);
      }),

    'GET /digitalbank/documentPreparation/rest/documentPreparation/V1/prints': ({ query }, _bank, customer) =>
      form(customer, query.get('iban') ?? '', query.get('dossierNumber'), 'Accredito dello stipendio'),

    'GET /digitalbank/CustomerManagementMng/rest/customerManagement/V1/prints/*': ({ query, rest }, _bank, customer) =>
      form(customer, rest[0], query.get('dossierNumber'), 'Accredito della pensione'),
  },
};
