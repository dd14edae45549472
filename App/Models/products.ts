/**
 * The customer's products as the bank lists them. Amounts are whole cents, dates milliseconds, fields that end in `_enc`
 * the bank's own enciphered form, which goes back as it came. Anything may be missing.
 */
export interface Dossier {
  dossierNumber: string;
  dossierNumber_enc?: string;
  dossierPosition?: string | null;
  dossierPosition_enc?: string | null;
  /** The same code as `dossierPosition`, on the records that carry it here. */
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
  /** What may not be done with it, by the bank's codes. */
  blockCodes?: string[] | null;
}

/** An account as an order names it: without its balance, which changes by itself. */
export interface ChosenAccount extends Pick<BankAccount, 'dossierNumber' | 'iban' | 'ndg'> {
  /** Enciphered anew with each list. */
  fromBank: Pick<BankAccount, 'iban_enc' | 'dossierNumber_enc'>;
  /** Never there: it keeps the compiler from taking one kind of record for the other. */
  availableBalance?: 'not in an order';
}

/** What the list of products doesn't say of a current account. */
export interface BankAccountDetail {
  /** How many are to hold it, and how many more can. */
  holdersNumber?: number | string | null;
  holdersPlaces?: number | string | null;
  promotionCode?: string | null;
  type?: { code?: string | null } | null;
}

export interface DebitCard {
  dossierNumber?: string;
  dossierNumber_enc?: string;
  amount?: number | null;
  /** Month and year, MMYY. */
  expirationDate?: number | string | null;
  reference?: string | null;
  /** "0" or "00" active, "W" waiting for activation. */
  status?: string | null;
  cardId?: string | null;
  cardId_enc?: string | null;
  /** Another name of the same card: some services want this one. */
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

/** One-letter flags: "S" means yes. */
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
  /** "W": waiting for activation. */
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
  /** Some services send it as text. */
  availableAmount?: number | string | null;
  totalAmount?: number | null;
  revolvingCard?: RevolvingCard[] | null;
  contGener?: GeneralData | null;
  isRataDezeEnabled?: string | null;
  rataDezeAmount?: number | null;
  /** What the app notes on the record. */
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
  /** "attiva" when in force. */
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

/** A product that the customer has asked for and does not hold yet. */
export interface TrackingLight {
  identifier?: { dossierNumber?: string | null; ticketID?: string | null } | null;
  requestCustomer?: { customerIdentifier?: string | null } | null;
  productInfo?: ProductInfo | null;
  /** Products asked for together with this one. */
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
  /** Every revolving account, before the split into the families below. */
  revolvingAccountLight: RevolvingAccount[];
  cartaZynera: RevolvingAccount[];
  lineeDiCredito: RevolvingAccount[];
  cr: RevolvingAccount[];
  ondevaLightList: OndevaPolicy[];
  lineeDiCreditoPrivative: RevolvingAccount[];
  trivex: RevolvingAccount[];
  insuranceProductList: InsurancePolicy[];
  /** One record for each current account that has a debit card. */
  debitCardLight: DebitCardAccount[];
  requestsInProgress: TrackingLight[];
}

export type ProductFamily = keyof UserProducts;

/** What kind of product something is about, in menus, routes and the list of switched-off services. */
export type IdProduct =
  | 'CA'
  | 'PP'
  | 'LC'
  | 'PAG'
  | 'PROF'
  | 'CR'
  | 'CQS'
  | 'ASS'
  | 'C_DEB'
  | 'C_COR'
  | 'C_DEP'
  | 'LCP'
  | 'VQ'
  | 'POLIZ_LIB'
  // What the support pages offer: the same cards, narrowed to those that a page can help with.
  | 'C_DEB_ATTIVAZ'
  | 'CA_ATTIVAZ'
  | 'CA_INST_ATTIVAZ'
  | 'CA_RIEMISSIONE_PIN'
  | 'C_DEB_RIEMISSIONE_PIN';

export type ProductBankAccountState = 'ACTIVE' | 'INACTIVE' | 'REQUEST_IN_PROGRESS' | 'CLOSED';

export type ProductCreditDebitCardState =
  | 'EXPIRED'
  | 'TO_BE_ACTIVATED'
  | 'BLOCKED'
  | 'PAUSED'
  | 'ACTIVE'
  /** The place of a card that the customer doesn't hold. */
  | 'INACTIVE'
  | 'REQUEST_IN_PROGRESS'
  | 'SALDATO'
  | 'CLOSED';

/** How far a new credit card has come on its way. */
export type CreditCardStatusDeliveryUiStatus = 'IN_ELABORAZIONE' | 'SPEDITA' | 'SPEDITA_DA_3_GIORNI' | 'RICEVUTA';

/** Monthly payments into a deposit account. */
export interface RecurrentPlan {
  recurringState?: string | null;
  state?: string | null;
  /** Euros. */
  amount?: number | string | null;
  /** The day of the month. */
  amountDay?: number | string | null;
}
