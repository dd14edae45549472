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
 * The customer's products, in lists that mix all types. Each entry is the bank's record together with data that the app
 * loads later. Such data is undefined until it has loaded, and null if the bank has none.
 */
interface Kinds {
  C_COR: AccountEntry;
  C_DEP: AccountEntry;
  /** A credit card of the bank. */
  CA: {
    product: RevolvingAccount;
    /** A paused card is "ACTIVE" until its `setting` has loaded. */
    state?: ProductCreditDebitCardState;
    setting?: InControlSetting | null;
    /** The app couldn't load `setting`, so it isn't known whether the card is paused. */
    isSettingUnknown?: boolean;
    delivery?: CreditCardStatusDeliveryUiStatus;
  };
  C_DEB: {
    /** For a debit card that the customer can request, this is the record of the card's current account. */
    product: DebitCardAccount;
    state?: ProductCreditDebitCardState;
    setting?: InControlSetting | null;
    isSettingUnknown?: boolean;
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

/** "INACTIVE": a loan that the customer can request. "UNKNOWN": a loan that the list of loans hides. */
export type ProductLoanState = 'CLOSED' | 'REQUEST_IN_PROGRESS' | 'INACTIVE' | 'ACTIVE' | 'UNKNOWN' | 'SOLD';
export type ProductCreditoState = 'IN_PROGRESS' | 'BLOCKED' | 'CLOSED' | 'EXPIRED';
export type ProductPolizzaStatus = 'ACTIVE' | 'IN_DEACTIVATION' | 'STAND_BY' | 'CLOSED';

export type ProductKind = keyof Kinds;

/**
 * A product of any type, or only of the given types: `GenericProduct<'CA' | 'C_DEB'>` is a payment card. The `id` stays
 * the same after a reload.
 */
export type GenericProduct<Kind extends ProductKind = ProductKind> = {
  [One in Kind]: { type: One; id: string } & Kinds[One];
}[Kind];

export type ContoType = 'C_COR' | 'C_DEP';
export type CardType = 'CA' | 'C_DEB';
export type LoanCardType = 'PP' | 'LC' | 'CR' | 'CQS' | 'LCP' | 'VQ';
export type InsuranceType = 'POLIZ_LIB' | 'ASS';

/** False for products that the customer has only requested: their records have other fields. */
export const isNoRequest = <Product extends GenericProduct>(
  product: Product,
): product is Exclude<Product, GenericProduct<'REQUEST_IN_PROGRESS'>> => product.type !== 'REQUEST_IN_PROGRESS';

/** An empty record, for the placeholder of a product that the customer doesn't have. */
export const noProduct = { dossierNumber: '' };

export const requestEntries = (requests: RequestInProgress[]): GenericProduct<'REQUEST_IN_PROGRESS'>[] =>
  requests.map((product, index) => ({
    type: 'REQUEST_IN_PROGRESS',
    id: `request ${product.dossierNumber ?? index}`,
    product,
  }));

/**
 * Sorts products by `placeOf`. Requests in progress come after products with a place below zero and before all others.
 * Products with the same place keep their order.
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
