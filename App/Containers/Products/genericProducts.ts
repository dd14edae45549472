import type { InControlSetting } from '../../Models/cardLimits';
import type { OndevaDetails } from '../../Models/insurance';
import type { ComposizioneRata, DettaglioPraticaEvasta, StatoPratica } from '../../Models/loans';
import type {
  BankAccount,
  CreditCardStatusDeliveryUiStatus,
  DebitCardAccount,
  InsurancePolicy,
  Loan,
  OndevaPolicy,
  ProductBankAccountState,
  ProductCreditDebitCardState,
  RevolvingAccount,
} from '../../Models/products';
import type { RequestInProgress } from '../../Utils/productLookup';

/**
 * What customers hold, in lists that mix the kinds. An entry is the bank's record with all that is known about it, so that
 * nothing has to be looked up beside it. What isn't there yet is undefined; null means that the bank has nothing to say.
 */
interface Kinds {
  C_COR: AccountEntry;
  C_DEP: AccountEntry;
  /** A credit card of the bank. */
  CA: {
    product: RevolvingAccount;
    /** "ACTIVE" until `setting` tells whether the card is paused. */
    state?: ProductCreditDebitCardState;
    setting?: InControlSetting | null;
    /** The bank was asked for the setting and did not tell. */
    isUnclear?: boolean;
    delivery?: CreditCardStatusDeliveryUiStatus;
  };
  C_DEB: {
    /** In the place of a card that can be asked for, its current account. */
    product: DebitCardAccount;
    state?: ProductCreditDebitCardState;
    setting?: InControlSetting | null;
    isUnclear?: boolean;
    /** The IBAN of the card's account, for customers who have several. */
    account?: string;
  };
  REQUEST_IN_PROGRESS: { product: RequestInProgress };
  /** A personal loan. */
  PP: {
    product: Loan;
    state: ProductLoanState;
    statoPratica?: StatoPratica | null;
    /** The option to change or skip instalments; null for loans without it. */
    option?: DettaglioPraticaEvasta | null;
  };
  /** A salary-backed loan. */
  CQS: { product: Loan; statoPratica?: StatoPratica | null };
  /** A credit line. */
  LC: LineEntry;
  /** A revolving credit. */
  CR: LineEntry & { state?: ProductCreditoState };
  /** A privative credit line. */
  LCP: LineEntry & { state?: ProductCreditDebitCardState };
  /** A Trivex line. */
  VQ: LineEntry & { state: 'ACTIVE' | 'BLOCKED'; rate?: ComposizioneRata | null };
  /** The modular policy. */
  POLIZ_LIB: { product: OndevaPolicy; state?: ProductPolizzaStatus; details?: OndevaDetails };
  ASS: { product: InsurancePolicy; state: 'ACTIVE' | 'EXPIRED' };
}

interface AccountEntry {
  product: BankAccount;
  state?: ProductBankAccountState;
}

interface LineEntry {
  product: RevolvingAccount;
  statoPratica?: StatoPratica | null;
}

/** "INACTIVE" stands for a loan that the customer may ask for, "UNKNOWN" for one that no list shows. */
export type ProductLoanState = 'CLOSED' | 'REQUEST_IN_PROGRESS' | 'INACTIVE' | 'ACTIVE' | 'UNKNOWN' | 'SOLD';
export type ProductCreditoState = 'IN_PROGRESS' | 'BLOCKED' | 'CLOSED' | 'EXPIRED';
export type ProductPolizzaStatus = 'ACTIVE' | 'IN_DEACTIVATION' | 'STAND_BY' | 'CLOSED';

export type ProductKind = keyof Kinds;

/** `GenericProduct<'CA' | 'C_DEB'>` is a card; `type` tells which. `id` stays the same when lists are loaded anew. */
export type GenericProduct<Kind extends ProductKind = ProductKind> = {
  [One in Kind]: { type: One; id: string } & Kinds[One];
}[Kind];

export type ContoType = 'C_COR' | 'C_DEP';
export type CardType = 'CA' | 'C_DEB';
export type LoanCardType = 'PP' | 'LC' | 'CR' | 'CQS' | 'LCP' | 'VQ';
export type InsuranceType = 'POLIZ_LIB' | 'ASS';

/** What a customer has only asked for has a record of another kind. */
export const isNoRequest = <Product extends GenericProduct>(
  product: Product,
): product is Exclude<Product, GenericProduct<'REQUEST_IN_PROGRESS'>> => product.type !== 'REQUEST_IN_PROGRESS';

/** The record behind the place of a product that the customer doesn't hold. */
export const noProduct = { dossierNumber: '' };

export const requestEntries = (requests: RequestInProgress[]): GenericProduct<'REQUEST_IN_PROGRESS'>[] =>
  requests.map((product, index) => ({
    type: 'REQUEST_IN_PROGRESS',
    id: `request ${product.dossierNumber ?? index}`,
    product,
  }));

/**
 * Puts products with a place below zero before the requests in progress and the others behind them. Those that share a
 * place keep their order.
 */
export const arrange = <Product, Request>(
  products: Product[],
  requests: Request[],
  placeOf: (product: Product) => number,
): (Product | Request)[] => {
  const placed = products.map((product) => ({ product, place: placeOf(product) })).sort((a, b) => a.place - b.place);
  const before = placed.filter(({ place }) => place < 0).length;
  const inOrder = placed.map(({ product }) => product);
  return [...inOrder.slice(0, before), ...requests, ...inOrder.slice(before)];
};
