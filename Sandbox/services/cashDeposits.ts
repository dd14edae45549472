import { data, error, OK } from '../answers';
import type { Module } from '../bank';
import { depositCodes, makeDepositCode, formatShopTime } from '../cashDeposits';
import type { DepositCode } from '../cashDeposits';
import type { Customer } from '../customer';
import { operation } from '../operations';
import { makePdf } from '../pdf';
import type { Account } from '../products';

const BASE = '/digitalbank/QRCodeMng/rest/qrCode/V1';

const MAX_DEPOSIT = 99_500;

const numberOf = ({ iban }: Account) => iban.slice(15);

const accountNumbered = ({ accounts }: Customer, accountNumber?: string | null) =>
  accounts.find((account) => account.kind === 'current' && numberOf(account) === accountNumber);

const codeRecord = ({ accounts }: Customer, code: DepositCode) => {
  const account = accounts.find(({ dossierNumber }) => dossierNumber === code.dossierNumber);
  return {
    qrCodeIdentifier: code.id,
    amount: code.cents / 100,
    qrCodeGenerateDate: formatShopTime(code.made),
    qrCodeExpireDate: formatShopTime(code.expires),
    accountNumber: account && numberOf(account),
  };
};

interface DepositBody {
  recipientCurrentAccount?: { accountNumber?: string };
  qrcode?: { amount?: number; requestDate?: string };
}

const deposit = operation<{ account: Account; cents: number }>('Versamento di contanti', {
  wrongPassword: ['006T001', 'Password errata'],
});

export const cashDeposits: Module = {
  services: {
    [`GET ${BASE}/qrCodes`]: (_call, bank, customer) => {
      const own = depositCodes(bank).filter(({ dossierNumber }) =>
        customer.accounts.some((account) => account.dossierNumber === dossierNumber),
      );
      return data({ qrcode: own.map((code) => codeRecord(customer, code)) });
    },

    [`POST ${BASE}/qrCodes`]: (call, bank, customer) => {
      const { recipientCurrentAccount, qrcode } = call.json<DepositBody>();
      const account = accountNumbered(customer, recipientCurrentAccount?.accountNumber);
      const cents = Math.round(Number(qrcode?.amount) * 100);
      if (!account) return error('QRC001', 'Conto non trovato');
      if (!(cents > 0 && cents <= MAX_DEPOSIT)) return error('QRC002', 'Importo non ammesso');
      const signs = { a: account.iban, b: String(cents) };
      return data({
        correlationId: deposit.prepare(bank, customer, { account, cents }, signs),
        customer: { ndg: customer.ndg },
        operator: { branchId: '5' },
        qrcode,
      });
    },

    [`POST ${BASE}/qrCodes/execute`]: (call, bank, customer) =>
      deposit.execute(call, bank, customer, ({ account, cents }) =>
        data({ ...OK, qrcode: codeRecord(customer, makeDepositCode(bank, account, cents)) }),
      ),

    /** Prints the account's latest code: the request names only the account. */
    [`GET ${BASE}/prints`]: (call, bank, customer) => {
      const account = accountNumbered(customer, call.query.get('accountNumber'));
      const code = depositCodes(bank).findLast(({ dossierNumber }) => dossierNumber === account?.dossierNumber);
      if (!code) return error('QRC003', 'Codice non trovato', 404);
      const { qrCodeIdentifier, amount, qrCodeExpireDate } = codeRecord(customer, code);
      const lines = [`Codice ${qrCodeIdentifier}`, `Importo ${amount} euro`, `Valido fino al ${qrCodeExpireDate}`];
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf('Versamento contanti Mooney', lines),
      };
    },
  },
};
