import { data, error, json } from '../answers';
import { addressOf } from '../bankAddress';
import type { Call, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { shops } from '../history';
import { availableOn, balanceOf } from '../products';
import type { Account, Movement } from '../products';

/** Lists the movements of current and deposit accounts, and recognises the shops in card payments. */

const BASE = '/digitalbank/transaction/rest/transaction/V2';
const PAGE = 20;

/** Formats cents as euros with a decimal point and without a sign. */
const euros = (cents: number) => (Math.abs(cents) / 100).toFixed(2);

/** Formats a time as YYYYMMDD. */
const dayOf = (time: number) => {
  const date = new Date(time);
  return String(date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate());
};

function record({ number, at, cents, cause, provenance = '', title = '', text, reason, instalments }: Movement) {
  return {
    operationNumber: number,
    abiCausal: cause,
    provenanceCode: provenance,
    shortDescription: title,
    description: text,
    amount: euros(cents),
    sign: cents < 0 ? 'MINUS' : 'PLUS',
    currencyDate: dayOf(at),
    executionDate: at,
    reason,
    installmentFlag: Boolean(instalments),
  };
}

const accountOf = (call: Call, { accounts }: Customer): Account | undefined => {
  const iban = decipher(call.query.get('iban') ?? '');
  return accounts.find((account) => account.iban === iban);
};

const noAccount = () => error('TRN001', 'Conto non trovato');

const latestFirst = (movements: Movement[]) => movements.toSorted((a, b) => b.at - a.at);

const booked = ({ movements }: Account) => latestFirst(movements.filter(({ pending }) => !pending));

const balance = (account: Account) => ({
  availableAmount: availableOn(account) / 100,
  accountBalance: balanceOf(account) / 100,
});

/**
 * Returns the movements from `startDate` to `endDate`, both included, or those of the last `monthNumber` months.
 * Without a period, returns those of the last three months, but at least 20. Expects the latest movement first.
 */
function filterByPeriod({ query }: Call, movements: Movement[], now: number): Movement[] {
  const from = query.get('startDate')?.replaceAll('-', '');
  const to = query.get('endDate')?.replaceAll('-', '');
  if (from && to) return movements.filter(({ at }) => dayOf(at) >= from && dayOf(at) <= to);
  const months = query.get('monthNumber');
  const date = new Date(now);
  const start = date.setMonth(date.getMonth() - Number(months ?? 3));
  return movements.filter(({ at }, index) => at >= start || (!months && index < PAGE));
}

export const accounts: Module = {
  services: {
    [`GET ${BASE}/transactions`]: (call, bank, customer) => {
      const account = accountOf(call, customer);
      if (!account) return noAccount();
      const onlyBalance = call.query.get('keyMovimentoCC') === 'SALDO';
      const transaction = onlyBalance ? [] : filterByPeriod(call, booked(account), bank.now()).map(record);
      return data({ transaction, balance: balance(account) });
    },

    [`GET ${BASE}/transactions/*`]: (call, _bank, customer) => {
      const found = accountOf(call, customer)?.movements.find(({ number }) => number === call.rest[0]);
      if (!found) return error('TRN002', 'Movimento non trovato');
      return data({ transaction: { ...record(found), sender: found.sender, recipient: found.recipient } });
    },

    /**
     * Returns one page of all booked movements. The key of the next page is the number of its first movement, or empty
     * after the last page.
     */
    [`GET ${BASE}/findPagination`]: (call, _bank, customer) => {
      const account = accountOf(call, customer);
      if (!account) return noAccount();
      const all = booked(account);
      const key = call.query.get('keyMovimentoCC');
      const start = Math.max(
        0,
        all.findIndex(({ number }) => number === key),
      );
      return data({
        transaction: all.slice(start, start + PAGE).map(record),
        keyMovimentoCc: all[start + PAGE]?.number ?? '',
        balance: balance(account),
      });
    },

    [`GET ${BASE}/unaccountedTransactions`]: (call, _bank, customer) => {
      const account = accountOf(call, customer);
      if (!account) return noAccount();
      return data({ transaction: latestFirst(account.movements.filter(({ pending }) => pending)).map(record) });
    },

    /** Recognises shops by the text that their card terminals write. The answer leaves out unknown shops. */
    'POST /digitalbank/beautylist/rest/merchants': (call) => {
      const { merchants = [] } = call.json<{ merchants?: { dirty_name?: string; custom_id?: string }[] }>();
      const knownShops = merchants.flatMap(({ dirty_name = '', custom_id }) => {
        const shop = shops.find(({ name }) => dirty_name.includes(name));
        if (!shop?.brand) return [];
        return [
          { custom_id, clean_name: shop.brand, logo_url: `${addressOf(call)}/aemapp/negozio-${shop.category}.png` },
        ];
      });
      return json({ merchants: knownShops });
    },
  },
};
