/*
 * Requests about existing transfers are answered here: listing them for an account, showing or
 * printing one, and revoking one. Lists start from an enciphered IBAN that must match one of the
 * customer's accounts, while single transfers are found by their key. A revocation is prepared by
 * a POST, which returns a correlation id, and is carried out by a DELETE through the same
 * operation object. An IBAN check for instant transfers and a price list are served as well.
 */
import { data, OK } from '../answers';
import type { BankAnswer, Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { findOrder, isRevocable, revokeOrder } from '../orders';
import { DEPOSIT_PRICING, rates } from '../interest';
import { bands } from '../orders/fees';
import type { Order } from '../orders/order';
import { makePdf } from '../pdf';
import type { Account } from '../products';
import { categoryOf, foreignTransfer, transferDetails, transferSummary } from '../transferRecords';
import { acceptsInstantTransfers, noAccount, notFound, tooLate, TRANSFERS } from './transferOrders';

/**
 * The transfers sent from the account, and those that it has received from the customer's deposit accounts, which have
 * no list of their own.
 */
function transfersOf({ orders, accounts }: Customer, account: Account): Order[] {
  const deposits = accounts.filter(({ kind }) => kind === 'deposit').map(({ dossierNumber }) => dossierNumber);
  // Orders without a category are not transfers and drop out. A payer is compared by dossier
  // number but a payee by IBAN, since a payee may be outside the bank. The original order is kept.
  return orders.filter(
    (order) =>
      categoryOf(order) &&
      (order.payer === account.dossierNumber || (deposits.includes(order.payer) && order.payee.iban === account.iban)),
  );
}

/**
 * The search covers the customer's own accounts, so any other IBAN gives undefined, which the
 * callers answer with noAccount.
 */
const accountOf = ({ accounts }: Customer, { query }: Call): Account | undefined => {
  const iban = decipher(query.get('iban') ?? '');
  return accounts.find((one) => one.iban === iban);
};

const revocation = operation<Order>('Revoca');

interface RevocationBody {
  transfer?: { identificationKey?: string; senderCurrentAccount?: { iban?: string } };
}

/**
 * The callback gets the order that was prepared, not one looked up from the path. If order 7 was
 * prepared and the path names 8, the answer is notFound and nothing is revoked.
 */
const revoke: Service = (call, bank, customer) =>
  revocation.execute(call, bank, customer, (order) => {
    if (order.key !== call.rest[0]) return notFound();
    // The deadline can pass between preparing and confirming, so the result is checked again here
    // even though the preparation has already checked it.
    return revokeOrder(bank, customer, order) ? data(OK) : tooLate();
  });

const pdf = (text: string): BankAnswer => ({
  status: 200,
  headers: { 'content-type': 'application/pdf' },
  body: makePdf(text),
});

export const transfers: Module = {
  services: {
    [`GET ${TRANSFERS}/transferPayments`]: (call, _bank, customer) => {
      const account = accountOf(customer, call);
      if (!account) return noAccount();
      return data({ transferSummary: transfersOf(customer, account).map((order) => transferSummary(customer, order)) });
    },

    [`GET ${TRANSFERS}/findExtraSepa`]: (call, _bank, customer) => {
      const account = accountOf(customer, call);
      if (!account) return noAccount();
      const sent = customer.orders.filter(({ kind, payer }) => kind === 'foreign' && payer === account.dossierNumber);
      // An account without foreign transfers gets status 204 and no body, not an empty list.
      if (sent.length === 0) return { status: 204, headers: {}, body: '' };
      return data({ findWireExtraSepaDetailItems: sent.map((order) => foreignTransfer(customer, order)) });
    },

    [`GET ${TRANSFERS}/transferPayments/*`]: (call, bank, customer) => {
      const order = findOrder(customer, call.rest[0]);
      return order ? data(transferDetails(customer, order, bank.now())) : notFound();
    },

    [`GET ${TRANSFERS}/prints`]: (call, _bank, customer) => {
      const order = findOrder(customer, call.query.get('identificationKey') ?? '');
      return order ? pdf(`Ricevuta n. ${order.key}`) : notFound();
    },

    [`POST ${TRANSFERS}/deletes`]: (call, bank, customer) => {
      const { identificationKey, senderCurrentAccount } = call.json<RevocationBody>().transfer ?? {};
      const order = findOrder(customer, identificationKey);
      if (!order) return notFound();
      // This comes before the correlation id is made, so the customer isn't asked to sign a
      // revocation that is already too late.
      if (!isRevocable(order, bank.now())) return tooLate();
      // The amount is taken from the stored order and not from the request. For 1.15 the customer
      // has to sign "115", together with the IBAN in capitals.
      const signs = { a: decipher(senderCurrentAccount?.iban ?? '').toUpperCase(), b: String(order.cents) };
      return data({ ...OK, correlationId: revocation.prepare(bank, customer, order, signs) });
    },

    [`DELETE ${TRANSFERS}/internals/*`]: revoke,
    [`DELETE ${TRANSFERS}/recurringInternals/*`]: revoke,
    [`DELETE ${TRANSFERS}/wires/*`]: revoke,
    [`DELETE ${TRANSFERS}/recurringWires/*`]: revoke,

    [`POST ${TRANSFERS}/verifyIban`]: (call) =>
      data({ resultFlag: acceptsInstantTransfers(call.json<{ iban?: string }>().iban ?? '') }),

    'GET /digitalbank/CustomerManagementMng/rest/customerManagement/V1/getPricing': (call) =>
      data({
        economicCondition:
          call.query.get('arrangementId') === DEPOSIT_PRICING
            ? rates.map(({ from, to, rate }) => ({
                name: 'TASSO_CREDITORE_ANNUO',
                minAmount: from,
                maxAmount: to,
                value: rate.toFixed(2),
              }))
            : bands.map(({ cents, ...band }) => ({ ...band, value: (cents / 100).toFixed(2) })),
      }),
  },
};
