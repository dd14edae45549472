/**
 * The bank's words for a product and its owner:
 *
 * - Dossier ("pratica"): the bank's file about one product, such as a card, an account or a loan. `dossierNumber`,
 *   `numeroPratica` and `idPratica` are the same number.
 * - `ndg`: the customer's number in the bank's registry.
 * - `agreement`: whose customer it is: "100" stands for this bank, the other codes for its partner banks.
 * - `customerIdentifier`: the customer's number within the agreement. Only both together identify a customer.
 */

/**
 * The fields that all products of a customer share. Amounts are in whole cents, dates in milliseconds. Fields ending in
 * `_enc` hold a value encrypted by the bank: requests must return it unchanged.
 */
export interface Dossier {
  dossierNumber: string;
  dossierNumber_enc?: string;
  dossierPosition?: string | null;
  dossierPosition_enc?: string | null;
  /**
   * The product's status code. Some products, such as deposit accounts, have the code here, others in
   * `dossierPosition`.
   */
  status?: string | null;
  /** "CLT" when the customer is the holder. */
  ownership?: string | null;
  customerIdentifier?: string | null;
  agreement?: string | null;
  dealerCompany?: string | null;
  dealerCode?: string | null;
  holder?: string | null;
  ndg?: string | null;
  activationDate?: number | null;
  positionDate?: number | null;
  cancelDate?: number | null;
  insDate?: number | null;
  blockReason?: string | null;
}

export interface BankAccount extends Dossier {
  productType?: string | null;
  iban?: string | null;
  iban_enc?: string | null;
  bic?: string | null;
  balancingItem?: number | null;
  availableBalance?: number | null;
  activeHoldersNumber?: number | null;
  dossierInstallmentNumber?: string | null;
  dossierInstallmentNumber_enc?: string | null;
  utilityBills?: boolean | null;
  creditingSalary?: boolean | null;
  pricing?: string | null;
  officeNumber?: string | null;
  /** The bank's codes for operations that are blocked on the account. */
  blockCodes?: string[] | null;
}

/**
 * An account that the customer has chosen for a payment. It has no balance, because the app compares the data of
 * payments to recognise a repeated one, and the balance may have changed in the meantime.
 */
export interface ChosenAccount extends Pick<BankAccount, 'dossierNumber' | 'iban' | 'ndg'> {
  /** The account's encrypted identifiers. The bank encrypts them differently each time it lists the accounts. */
  fromBank: Pick<BankAccount, 'iban_enc' | 'dossierNumber_enc'>;
  /** Never set. Exists so that passing a `BankAccount` as a `ChosenAccount` is a compile error. */
  availableBalance?: 'not in an order';
}

/** Details of a current account that the product list doesn't contain. */
export interface BankAccountDetail {
  /** A second holder can join the account if `holdersNumber` is above 1 and `holdersPlaces` is 0 or missing. */
  holdersNumber?: number | string | null;
  holdersPlaces?: number | string | null;
  promotionCode?: string | null;
  type?: { code?: string | null } | null;
}

export interface DebitCard {
  dossierNumber?: string;
  dossierNumber_enc?: string;
  amount?: number | null;
  /** The card's expiry month as MMYY, without a leading zero if the bank sends a number: 127 is January 2027. */
  expirationDate?: number | string | null;
  reference?: string | null;
  /** The card's status: "0" or "00" active, "W" waiting for activation. */
  status?: string | null;
  cardId?: string | null;
  cardId_enc?: string | null;
  /** The same card's other identifier, which some services require instead of `cardId`. */
  idCard?: string | null;
  maskedPan?: string | null;
  ndg?: string | null;
}

export interface DebitCardAccount extends Dossier {
  iban?: string | null;
  iban_enc?: string | null;
  expirationDate?: number | null;
  contGener?: GeneralData | null;
  debitCard?: DebitCard[] | null;
}

/** General data about a card or credit line. Flags are single letters: "S" means yes. */
export interface GeneralData {
  cardType?: string | null;
  pix?: string | null;
  instBank?: string | null;
  reference?: string | null;
  rotativeCredit?: string | null;
  cardDescription?: string | null;
  brand?: string | null;
  privativeCreditLine?: string | null;
  trivex?: string | null;
  chargeCard?: string | null;
  formPaymentFee?: string | null;
  reEmissionPaymentFee?: string | null;
  directPaymentFee?: string | null;
}

export interface RevolvingCard {
  expiredCard?: boolean | null;
  blockedCard?: boolean | null;
  /** "W" means that the card waits for activation. */
  blockReason?: string | null;
  internalIdentifier?: { identifier?: string | null; expiringDate?: string | number | null } | null;
}

export interface RevolvingAccount extends Dossier {
  cardType?: string | null;
  iban?: string | null;
  iban_enc?: string | null;
  expirationDate?: number | null;
  paymentMethod?: string | null;
  installment?: number | null;
  monthlyAmount?: number | null;
  maxAvailableAmount?: number | null;
  /** Some services send the amount as text. */
  availableAmount?: number | string | null;
  totalAmount?: number | null;
  revolvingCard?: RevolvingCard[] | null;
  contGener?: GeneralData | null;
  isRataDezeEnabled?: string | null;
  rataDezeAmount?: number | null;
  /** Fields that the app adds to the bank's record. `isCreditCardInRinnovo`: a replacement card is on its way. */
  customAddedFields?: { isCreditCardInRinnovo?: boolean };
}

export interface Loan extends Dossier {
  transferred?: boolean | null;
  fundedAmount?: number | null;
  grossAmount?: number | null;
}

export interface OndevaPolicy extends Dossier {
  extDossierNumber?: string | null;
  referenceIban?: string | null;
}

export interface InsurancePolicy {
  insuranceCode?: string | null;
  procedureCode?: string | null;
  procedureType?: string | null;
  insuranceType?: string | null;
  /** "attiva" for a running policy, but also after its end: check `validityExpiryDate`, too. */
  policyState?: string | null;
  validityStartDate?: string | number | null;
  validityExpiryDate?: string | number | null;
  product?: string | null;
  insuranceCompany?: string | null;
  risk?: string | null;
  policy?: string | null;
  insuranceNote?: string | null;
  recessAdNutumAvailable?: boolean | null;
}

/** A product that the customer has applied for and doesn't hold yet. */
export interface TrackingLight {
  identifier?: { dossierNumber?: string | null; ticketID?: string | null } | null;
  requestCustomer?: { customerIdentifier?: string | null } | null;
  productInfo?: ProductInfo | null;
  /** Other products that the customer applied for at the same time. */
  dossierBond?: { dossierReference?: { productInfo?: ProductInfo | null }[] | null } | null;
}

export interface ProductInfo {
  code?: string | null;
  description?: string | null;
}

export interface Tracing {
  type?: string | null;
  identificationKey?: string | null;
  customerIdentifier?: string | null;
  trackingEvent?:
    { operationDate?: number | string | null; operationStatus?: string | null; customerDescr?: string | null }[] | null;
  flagChiusura?: boolean;
}

export interface UserProducts {
  bankAccountLight: BankAccount[];
  standardLoanLight: Loan[];
  depositAccountLight: BankAccount[];
  /** Prepaid cards. */
  vurozOraLight: Dossier[];
  cqsLight: Loan[];
  /** All revolving accounts. Some of them are also in one of the lists below, such as `cartaZynera` or `cr`. */
  revolvingAccountLight: RevolvingAccount[];
  cartaZynera: RevolvingAccount[];
  lineeDiCredito: RevolvingAccount[];
  cr: RevolvingAccount[];
  ondevaLightList: OndevaPolicy[];
  lineeDiCreditoPrivative: RevolvingAccount[];
  trivex: RevolvingAccount[];
  insuranceProductList: InsurancePolicy[];
  /** One record per current account with a debit card. */
  debitCardLight: DebitCardAccount[];
  requestsInProgress: TrackingLight[];
}

export type ProductFamily = keyof UserProducts;

/** The kind of a product, as used in menus, routes and the bank's list of switched-off services. */
export type IdProduct =
  /** Credit card. */
  | 'CA'
  /** Personal loan. */
  | 'PP'
  /** Credit line. */
  | 'LC'
  /** No product: payments. */
  | 'PAG'
  /** No product: the customer's profile. */
  | 'PROF'
  /** Revolving credit. */
  | 'CR'
  /** Loan repaid from the salary ("cessione del quinto"). */
  | 'CQS'
  /** Insurance of a loan or card, and stand-alone policies. */
  | 'ASS'
  /** Debit card. */
  | 'C_DEB'
  /** Current account. */
  | 'C_COR'
  /** Deposit account. */
  | 'C_DEP'
  /** Credit line of a shop ("linea di credito privativa"). */
  | 'LCP'
  /** Credit line of the Trivex edition. */
  | 'VQ'
  /** Modular policy, called Ondeva in the code. */
  | 'POLIZ_LIB';

export type ProductBankAccountState = 'ACTIVE' | 'INACTIVE' | 'REQUEST_IN_PROGRESS' | 'CLOSED';

export type ProductCreditDebitCardState =
  | 'EXPIRED'
  | 'TO_BE_ACTIVATED'
  | 'BLOCKED'
  | 'PAUSED'
  | 'ACTIVE'
  /** The customer doesn't hold a card: its place in the overview is empty. */
  | 'INACTIVE'
  | 'REQUEST_IN_PROGRESS'
  | 'SALDATO'
  | 'CLOSED';

export type CreditCardStatusDeliveryUiStatus = 'IN_ELABORAZIONE' | 'SPEDITA' | 'SPEDITA_DA_3_GIORNI' | 'RICEVUTA';

/** Monthly payments into a deposit account. */
export interface RecurrentPlan {
  recurringState?: string | null;
  state?: string | null;
  /** How much is paid in each month, in euros. */
  amount?: number | string | null;
  amountDay?: number | string | null;
}
