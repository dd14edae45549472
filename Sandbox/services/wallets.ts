/*
 * Debit cards and credit lines are first brought into one shape, a card number with its payment
 * apps and a function that adds another. Listing and adding then work on that shape without
 * knowing the kind of card. The shapes are rebuilt for a request, so a new entry has to go through
 * the add function to reach the stored card or line. The simpler wallets service reads the debit
 * cards directly.
 */
import { data, error } from '../answers';
import type { Module } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { digitsOf } from '../identifiers';
import type { WalletEntry } from '../products';

/** Lists the payment apps that have the customer's cards, and adds cards to Apple Pay. */

const PROVISIONING = '/digitalbank/InAppProvisioning/rest/InAppProvisioning/V1';
const APPLE = '103';

/** A card number. Credit cards have two: one for instalments ("RA"), one for payment in full ("FM"). */
interface CardNumber {
  /**
   * For a credit line this is the dossier number followed by the refund type, so a dossier 123
   * would give 123RA and 123FM.
   */
  cardId: string;
  dossierNumber: string;
  refundType?: string;
  ending: string;
  /**
   * For a debit card this is the stored list itself, but for a credit line it is a filtered copy.
   * Pushing to the copy would lose the entry; use "add".
   */
  wallets: WalletEntry[];
  add: (wallet: WalletEntry) => void;
}

const numbersOf = ({ debitCards, lines }: Customer): CardNumber[] => [
  ...debitCards.map((card) => ({
    cardId: card.cardId,
    dossierNumber: card.dossierNumber,
    ending: card.number.slice(-4),
    wallets: card.wallets,
    add: (wallet: WalletEntry) => void card.wallets.push(wallet),
  })),
  ...lines.flatMap((line) => {
    // A line is represented by its first card, and a line without cards gives no numbers.
    const [card] = line.cards;
    if (!card) return [];
    return ['RA', 'FM'].map((refundType) => ({
      cardId: `${line.dossierNumber}${refundType}`,
      dossierNumber: line.dossierNumber,
      refundType,
      ending: refundType === 'RA' ? card.number.slice(-4) : digitsOf(`end of month ${card.number}`, 4),
      wallets: (line.wallets ?? []).filter((one) => one.refundType === refundType),
      // The list is created when the first app is added. The refund type is stored with the entry
      // because the filter above uses it to tell the two numbers apart.
      add: (wallet: WalletEntry) => void (line.wallets ??= []).push({ ...wallet, refundType }),
    }));
  }),
];

const itemOf = ({ cardId, ending, refundType }: CardNumber, wallet?: WalletEntry) => ({
  walletID: wallet?.id ?? APPLE,
  walletDesc: wallet?.name ?? 'Apple Pay',
  // A card number that is in no payment app is listed too, as not registered in Apple Pay.
  registrationStatus: wallet ? 'Y' : 'N',
  token: wallet?.token ?? null,
  refundType: refundType ?? null,
  fpan: ending,
  cardId_enc: encipher(cardId),
});

/**
 * The names are in lower case, as they are looked up directly in the headers. A header that is
 * missing or empty refuses the request.
 */
const CERTIFICATES = ['x-certificateca', 'x-certificateleaf', 'x-nonce', 'x-noncesignature'];

export const wallets: Module = {
  services: {
    'GET /digitalbank/CardManagementMng/rest/cardManagement/V1/wallets': ({ query }, _bank, { debitCards }) => {
      const card = debitCards.find(({ cardId }) => cardId === query.get('cardId'));
      if (!card) return error('CRD001', 'Carta non trovata');
      return data({ wallet: card.wallets.map(({ id, name }) => ({ walletID: id, walletDesc: name })) });
    },

    [`GET ${PROVISIONING}/cards`]: ({ query }, _bank, customer) => {
      const dossier = decipher(query.get('dossierNumber') ?? '');
      const numbers = numbersOf(customer).filter(({ dossierNumber }) => dossierNumber === dossier);
      // A number gives one item for each of its apps, or a single unregistered item if it has
      // none. With RA in two apps and FM in none, the list has three items.
      const item = numbers.flatMap((number) =>
        number.wallets.length > 0 ? number.wallets.map((wallet) => itemOf(number, wallet)) : itemOf(number),
      );
      return numbers.length > 0 ? data({ item }) : error('CRD001', 'Carta non trovata');
    },

    [`POST ${PROVISIONING}/card`]: (call, _bank, customer) => {
      const id = decipher(call.json<{ cardId?: string }>().cardId ?? '');
      const number = numbersOf(customer).find(({ cardId }) => cardId === id);
      if (!number) return error('CRD001', 'Carta non trovata');
      if (CERTIFICATES.some((name) => !call.headers[name])) return error('IAP001', 'Certificati mancanti');
      // The count of existing entries is part of the text, so adding the same card again uses a
      // different text. It must be read before the new entry is added.
      const token = digitsOf(`token ${id} ${number.wallets.length}`, 16);
      number.add({ id: APPLE, name: 'Apple Pay', token });
      // Not encrypted: only the phone that the browser simulates reads this data.
      return data({ activationData: 'sandbox', ephemeralPublicKey: 'sandbox', encryptedData: token });
    },
  },
};
