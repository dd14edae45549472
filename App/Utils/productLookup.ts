import type { BauPersona, PraticaSmall } from '../Models/customer';
import type {
  BankAccount,
  CreditCardStatusDeliveryUiStatus,
  DebitCard,
  DebitCardAccount,
  IdProduct,
  ProductInfo,
  RecurrentPlan,
  RevolvingAccount,
  TrackingLight,
} from '../Models/products';
import { addDays, getMonthYearExpirationDate, toDate } from './dates';
import type { DateLike } from './dates';
import {
  findTolvena,
  isCartaZyneraExpired,
  isCartaZyneraRequestInProgress,
  isCreditLineVisibleFromUI,
  isDebitCardToBeActivated,
  isEmptyRevolvingCardContGener,
} from './productState';
import { settings } from './settings';

/**
 * The credit available on an account's Tolvena credit line, in cents. Null if the account has no such line or the
 * amount is unknown.
 */
export function getTolvenaBalance(...args: Parameters<typeof findTolvena>): number | null {
  const available = findTolvena(...args)?.availableAmount;
  return available == null || available === '' ? null : Number(available);
}

type WithIban = Pick<BankAccount, 'iban'>;

export const getDebitCardsAssociatedToBankAccount = (
  { iban }: WithIban,
  debitCards: DebitCardAccount[],
): DebitCardAccount[] => (iban ? debitCards.filter((card) => card.iban === iban) : []);

export const getBankAccountAssociatedToDebitCard = <Account extends WithIban>(
  iban: string | null | undefined,
  accounts: Account[],
): Account | undefined => (iban ? accounts.find((account) => account.iban === iban) : undefined);

// Only "0" ranks as active. The status "00" also means active, but ranks with the other statuses.
const rank = ({ status }: DebitCard) => (status === '0' ? 2 : status === 'W' ? 1 : 0);

/** The expiry date in months since 2000; -1 for a card without one, so that such cards rank last. */
function expiry({ expirationDate }: DebitCard): number {
  if (!expirationDate) return -1;
  const { month, year } = getMonthYearExpirationDate(String(expirationDate));
  return Number(year) * 12 + Number(month);
}

function isBetter(card: DebitCard, than: DebitCard): boolean {
  const difference = rank(card) - rank(than) || expiry(card) - expiry(than);
  return difference === 0 ? (card.cardId ?? '') > (than.cardId ?? '') : difference > 0;
}

/** Finds an account's debit card to show: active cards first, then cards to activate, then by latest expiry date. */
export function getDebitCardAssociated(
  account: WithIban,
  debitCards: DebitCardAccount[],
): DebitCardAccount | undefined {
  const cards = getDebitCardsAssociatedToBankAccount(account, debitCards).flatMap((product) =>
    (product.debitCard ?? []).map((card) => ({ product, card })),
  );
  if (!cards.length) return undefined;
  const { product, card } = cards.reduce((best, next) => (isBetter(next.card, best.card) ? next : best));
  return { ...product, debitCard: [card] };
}

export const isDebitCardVisibleFromUI = (
  card: DebitCardAccount,
  debitCards: DebitCardAccount[],
  accounts: WithIban[],
): boolean =>
  isDebitCardToBeActivated(card) ||
  accounts.some((account) => getDebitCardAssociated(account, debitCards)?.dossierNumber === card.dossierNumber);

/** True if the account's debit card is blocked. Movements of such an account can't be paid in instalments. */
export function hasBankAccountBlockedDebitCards(account: WithIban, debitCards: DebitCardAccount[]): boolean {
  const [product] = getDebitCardsAssociatedToBankAccount(account, debitCards);
  return ['E', 'H'].includes(product?.debitCard?.[0]?.status ?? '');
}

function isVeskCard(account: RevolvingAccount): boolean {
  const { revolvingCard, contGener, cardType } = account;
  return (
    Boolean(revolvingCard?.length) &&
    !isEmptyRevolvingCardContGener(account) &&
    contGener?.rotativeCredit !== 'S' &&
    contGener?.reference !== 'XBD' &&
    (cardType !== '000' || contGener?.cardType !== '000') &&
    !isCartaZyneraRequestInProgress(account) &&
    isCreditLineVisibleFromUI(account) &&
    !isCartaZyneraExpired(account)
  );
}

/**
 * True if the customer must set up a token before operations through the partner bank: they have a credit card, but
 * that bank hasn't given them a customer number yet.
 */
export const checkRegisterRSA = (
  ndgKRT: string | null | undefined,
  revolvingAccounts: RevolvingAccount[] | null | undefined,
): boolean => !ndgKRT && Boolean(revolvingAccounts?.some(isVeskCard));

export interface CardDelivery {
  shipmentDate?: DateLike | null;
  deliveryDate?: DateLike | null;
}

export function getCreditCardDeliveryUiStatus(
  delivery: CardDelivery | null | undefined,
): CreditCardStatusDeliveryUiStatus {
  const isDate = (value: DateLike | null | undefined): value is DateLike =>
    value != null && !Number.isNaN(toDate(value).getTime());
  if (isDate(delivery?.deliveryDate)) return 'RICEVUTA';
  if (!isDate(delivery?.shipmentDate)) return 'IN_ELABORAZIONE';
  return addDays(delivery.shipmentDate, 3).getTime() < Date.now() ? 'SPEDITA_DA_3_GIORNI' : 'SPEDITA';
}

/**
 * True if the customer must visit a branch before they can begin an operation, because the bank has no country for one
 * of their addresses.
 */
export const checkBauResidenceOrDomicile = (
  ndgKRT: string | null | undefined,
  isBancario: boolean,
  persona: BauPersona | null | undefined,
): boolean =>
  !ndgKRT &&
  !isBancario &&
  [persona?.domicilio, persona?.residenza].some((address) => address?.indirizzo?.nazione === '');

/** The type of a dossier. Empty for a card without further data. */
export type TipoPratica = '' | 'CD' | 'C' | 'CB' | 'CCF' | 'PP' | 'LC' | 'CR' | 'LCR' | 'LCP' | 'CC';

const withoutCard: Record<string, TipoPratica> = { CD: 'CD', C: 'C', CA: '', CB: 'CB', CCF: 'CCF' };

export function checkTipoPraticaSmall(dossier: PraticaSmall | null | undefined): TipoPratica {
  if (!dossier) return '';
  const { prodotto, datiCarta } = dossier;
  if (!datiCarta) return withoutCard[prodotto ?? ''] ?? 'PP';
  if (prodotto === 'C') return 'C';
  if (prodotto !== 'CA') return '';
  if (/^(CSC$|DIP$|X)/.test(datiCarta.referenza ?? '')) return 'LC';
  if (datiCarta.rotativo) return datiCarta.creditoRotativoLC ? 'LCR' : 'CR';
  return datiCarta.privativa ? 'LCP' : 'CC';
}

/** Names of products that a customer can apply for, by code. `type` decides which page lists the pending request. */
const requestedProducts: Record<string, { name: string; type?: IdProduct }> = {
  CB: { name: 'Conto Corrente Base', type: 'C_COR' },
  CC: { name: 'Conto Corrente', type: 'C_COR' },
  CCD: { name: 'Conto Corrente Dipendenti', type: 'C_COR' },
  CCA: { name: 'Conto Corrente All Inclusive', type: 'C_COR' },
  CCS: { name: 'Conto Corrente Zynera', type: 'C_COR' },
  CBI: { name: 'Conto Corrente Base Isee', type: 'C_COR' },
  CBP: { name: 'Conto Corrente Base Pensionati', type: 'C_COR' },
  CCL: { name: 'Conto Corrente' },
  XBD: { name: 'Tolvena', type: 'C_COR' },
  DEP: { name: 'Conto Deposito Zynera', type: 'C_DEP' },
  CD: { name: 'Conto Deposito', type: 'C_DEP' },
  CCF: { name: 'Carta Prepagata Zynera', type: 'CA' },
  CA: { name: 'Carta', type: 'CA' },
  PP: { name: 'Prestito Personale', type: 'PP' },
  VAT: { name: 'Prestito personale', type: 'PP' },
  MOB: { name: 'Prestito personale', type: 'PP' },
  MIN: { name: 'Prestito personale', type: 'PP' },
  CSC: { name: 'Conto online', type: 'PP' },
  C: { name: 'Cessione del quinto', type: 'CQS' },
  CQ5: { name: 'Cessione del quinto', type: 'CQS' },
  ODV: { name: 'Dudedaz Iderid', type: 'POLIZ_LIB' },
  ASS: { name: 'Assicurazione', type: 'ASS' },
};

/** Codes of products for which the bank's own description is more exact than the name in `requestedProducts`. */
const describedByBank = ['CB', 'CC', 'CCD', 'CCA', 'CCS', 'CBI', 'CBP', 'CCL', 'DEP', 'CD', 'CCF', 'PP'];

export interface RequestInProgress {
  dossierNumber?: string;
  summary: string;
  productCode?: string | null;
  /** Undefined for products that no page lists. */
  productType?: IdProduct;
}

/** Converts a customer's request for new products. `summary` is "Conto Corrente con Tolvena, Conto Deposito". */
export function mapDossierTrackingEntry({ identifier, dossierBond, ...request }: TrackingLight): RequestInProgress {
  const productInfo = request.productInfo ?? {};
  const codeOf = (info: ProductInfo) => info.code?.trim() ?? '';
  const nameOf = (info: ProductInfo) =>
    (describedByBank.includes(codeOf(info)) && info.description) || requestedProducts[codeOf(info)]?.name || '';
  const bound = (dossierBond?.dossierReference ?? [])
    .flatMap((reference) => reference.productInfo ?? [])
    .filter(nameOf);
  return {
    dossierNumber: identifier?.dossierNumber ?? undefined,
    summary: [
      nameOf(productInfo),
      ...bound.filter((info) => codeOf(info) === 'XBD').map((info) => ` con ${nameOf(info)}`),
      ...bound.filter((info) => codeOf(info) !== 'XBD').map((info) => `, ${nameOf(info)}`),
    ].join(''),
    productCode: productInfo.code,
    productType: requestedProducts[codeOf(productInfo)]?.type,
  };
}

export function getStatoVersamentoRicorrenteContoDeposito(plan: RecurrentPlan): 'Attivo' | 'Sospeso' | 'Non attivo' {
  const state = plan.recurringState || plan.state;
  // If the bank sends no state, the plan is active unless its amount is 0.
  const active = state ? state === 'OP' : plan.amount == null || Number(plan.amount) !== 0;
  if (active) return 'Attivo';
  return state === 'SO' ? 'Sospeso' : 'Non attivo';
}

export const getContoDepositoTipologiaConto = (plan: RecurrentPlan): string =>
  getStatoVersamentoRicorrenteContoDeposito(plan) === 'Attivo'
    ? 'Con versamento ricorrente'
    : 'Senza versamento ricorrente';

const walletIcons: Record<string, string> = {
  '103': 'icon-wallet-apple-wallet',
  '216': 'icon-wallet-google-pay',
  '217': 'icon-wallet-samsung-pay',
};

export const getBrandIconFromWalletID = (wallet: string): string => walletIcons[wallet] ?? '';

/** True for test users, who can use the phone's wallet even while the wallet is switched off. */
export const isAppleWalletTestUser = (username: string): boolean =>
  settings.walletTestUsers.includes(username.toLowerCase());
