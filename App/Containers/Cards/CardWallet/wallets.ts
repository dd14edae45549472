import type { EncipheredPass, PassCertificates } from '../../../Device/wallet';
import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { getBrandIconFromWalletID } from '../../../Utils/productLookup';

/** A card as these services know it. */
export interface WalletCard {
  dossierNumber_enc: string;
  cardType: 'DEB' | 'CRE';
  /** Credit cards are asked for by their dossier alone. */
  cardId_enc?: string;
}

interface WalletItem {
  walletID?: string | null;
  walletDesc?: string | null;
  /** "Y" while the wallet holds the card. */
  registrationStatus?: string | null;
  token?: string | null;
  /** "RA" pays in instalments, "FM" at the end of the month. */
  refundType?: string | null;
  /** The last four digits of the number. */
  fpan?: string | null;
  cardId_enc?: string | null;
}

interface WalletRow {
  id: string;
  name: string;
  icon: string;
}

/** One number of a card, with the wallets that hold it. */
export interface CardNumber {
  kind?: 'rateale' | 'fine mese';
  ending: string;
  cardId_enc: string;
  wallets: WalletRow[];
  /** How Apple's wallet calls the number: the last four characters of each name. */
  tokens: string[];
}

const APPLE = '103';
/** A technical entry that is no wallet. */
const HIDDEN = '327';

function rowsOf(items: WalletItem[]): WalletRow[] {
  const rows = items
    .filter(({ walletID }) => walletID !== HIDDEN)
    .map(({ walletID, walletDesc }) => ({
      id: walletID ?? '',
      name: walletDesc ?? '',
      icon: getBrandIconFromWalletID(walletID ?? ''),
    }));
  // Some come twice.
  return rows.filter(({ id }, index) => rows.findIndex((row) => row.id === id) === index);
}

const isRegistered = ({ registrationStatus }: WalletItem) => registrationStatus === 'Y';

const tokensOf = (items: WalletItem[]): string[] =>
  items.filter((item) => item.walletID === APPLE && isRegistered(item)).map(({ token }) => (token ?? '').slice(-4));

/** Which phones' wallets hold a debit card. */
export async function getWallets(cardId: string): Promise<WalletRow[] | undefined> {
  const answer = await callChannelPlainService<{ wallet?: WalletItem[] | null }>('GET', 'Wallets', {
    query: { cardId, cardType: 'DEBIT' },
    headers: { tz: 'debit' },
  });
  const data = dataOf(answer);
  return data === undefined ? undefined : rowsOf(data?.wallet ?? []);
}

async function getCardWallets({ dossierNumber_enc, cardId_enc, cardType }: WalletCard) {
  const answer = await callChannelPlainService<{ item?: WalletItem[] | null }>('GET', 'CardWallets', {
    query: { dossierNumber: dossierNumber_enc, ...(cardId_enc && { cardId: cardId_enc }), cardType },
  });
  const data = dataOf(answer);
  if (data === undefined) return undefined;
  if (!data?.item) throw new BankFailure('malformed');
  return data.item;
}

export async function getDebitCardNumber(card: WalletCard, maskedPan: string): Promise<CardNumber[] | undefined> {
  const items = await getCardWallets(card);
  const ending = maskedPan.trim().slice(-4);
  return items && [{ ending, cardId_enc: card.cardId_enc ?? '', wallets: rowsOf(items), tokens: tokensOf(items) }];
}

const kinds = { RA: 'rateale', FM: 'fine mese' } as const;

/** The two numbers of a credit card, as far as the bank tells of them. */
export async function getCreditCardNumbers(card: WalletCard): Promise<CardNumber[] | undefined> {
  const items = await getCardWallets(card);
  if (!items) return undefined;
  const numbers = (['RA', 'FM'] as const).flatMap((refundType): CardNumber[] => {
    const own = items.filter((item) => item.refundType === refundType);
    const latest = own.findLast(({ fpan }) => fpan);
    if (!latest?.fpan) return [];
    const { fpan: ending, cardId_enc } = latest;
    const wallets = rowsOf(own.filter(isRegistered));
    return [{ kind: kinds[refundType], ending, cardId_enc: cardId_enc ?? '', wallets, tokens: tokensOf(own) }];
  });
  if (numbers.length === 0) throw new BankFailure('malformed');
  return numbers;
}

/** Has the card enciphered for the phone that asks with its certificates. They are neither stored nor shown. */
export async function postCardWallets(card: WalletCard, asked: PassCertificates): Promise<EncipheredPass> {
  const { dossierNumber_enc, cardType, cardId_enc } = card;
  const { client } = getDeviceRequestData(userSelectors.getDeviceInfo(store.getState()) ?? {});
  const answer = await callChannelPlainService<EncipheredPass>('POST', 'CardTokenization', {
    headers: {
      'X-certificateCA': asked.certificateSubCA_1 + asked.certificateSubCA_2,
      'X-certificateLeaf': asked.certificateLeaf_1 + asked.certificateLeaf_2,
      'X-nonce': asked.nonce,
      'X-nonceSignature': asked.nonceSignature,
    },
    body: { cardId: cardId_enc, cardType, customer: {}, dossierNumber: dossierNumber_enc, client, security: {} },
  });
  const data = dataOf(answer);
  // Also when the session has expired: the phone's sheet has to hear that nothing comes.
  if (!data) throw new BankFailure('malformed');
  return data;
}
