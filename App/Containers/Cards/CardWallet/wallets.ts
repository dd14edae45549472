import type { EncryptedPass, PassCertificates } from '../../../Device/wallet';
import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { getBrandIconFromWalletID } from '../../../Utils/productLookup';

/** The identifiers with which the wallet services find a card. */
export interface WalletCard {
  dossierNumber_enc: string;
  cardType: 'DEB' | 'CRE';
  /** Identifies a debit card, or one of a credit card's two numbers. Undefined for both numbers together. */
  cardId_enc?: string;
}

interface WalletItem {
  walletID?: string | null;
  walletDesc?: string | null;
  /** "Y" while the wallet contains the card. */
  registrationStatus?: string | null;
  token?: string | null;
  /** "RA" for a number whose payments are paid back in instalments, "FM" for payment at the end of the month. */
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
  /** The last four characters of each token by which Apple's wallet identifies the number. */
  tokens: string[];
}

const APPLE = '103';
/** ID of a technical entry that isn't a wallet. */
const HIDDEN = '327';

function rowsOf(items: WalletItem[]): WalletRow[] {
  const rows = items
    .filter(({ walletID }) => walletID !== HIDDEN)
    .map(({ walletID, walletDesc }) => ({
      id: walletID ?? '',
      name: walletDesc ?? '',
      icon: getBrandIconFromWalletID(walletID ?? ''),
    }));
  // The bank sends some wallets twice.
  return rows.filter(({ id }, index) => rows.findIndex((row) => row.id === id) === index);
}

const isRegistered = ({ registrationStatus }: WalletItem) => registrationStatus === 'Y';

const tokensOf = (items: WalletItem[]): string[] =>
  items.filter((item) => item.walletID === APPLE && isRegistered(item)).map(({ token }) => (token ?? '').slice(-4));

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

/** Loads a credit card's two numbers. A number that the bank doesn't send is left out. */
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

/**
 * Makes the bank encrypt the card's data for the phone that sends its certificates. The app neither stores nor shows
 * the result.
 */
export async function postCardWallets(card: WalletCard, certificates: PassCertificates): Promise<EncryptedPass> {
  const { dossierNumber_enc, cardType, cardId_enc } = card;
  const { client } = getDeviceRequestData(userSelectors.getDeviceInfo(store.getState()) ?? {});
  const answer = await callChannelPlainService<EncryptedPass>('POST', 'CardTokenization', {
    headers: {
      'X-certificateCA': certificates.certificateSubCA_1 + certificates.certificateSubCA_2,
      'X-certificateLeaf': certificates.certificateLeaf_1 + certificates.certificateLeaf_2,
      'X-nonce': certificates.nonce,
      'X-nonceSignature': certificates.nonceSignature,
    },
    body: { cardId: cardId_enc, cardType, customer: {}, dossierNumber: dossierNumber_enc, client, security: {} },
  });
  const data = dataOf(answer);
  // Rejects even if the session has expired: the phone's sheet has to learn that no data follows.
  if (!data) throw new BankFailure('malformed');
  return data;
}
