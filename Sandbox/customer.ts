import type { Lead, Persona, TokenOnBank } from '../App/Models/customer';
import type { InboxMessage } from '../App/Models/push';
import type { InsurancePolicy, Tracing, TrackingLight } from '../App/Models/products';
import type { AddressBooks } from './addressBooks';
import type { InstalmentLoan } from './loans';
import type { Mandate } from './mandates';
import type { Order } from './orders/order';
import { digitsOf, fiscalCodeOf } from './identifiers';
import type { Birth } from './identifiers';
import type { Policy } from './policies';
import type { Portability } from './portabilities';
import type { Account, CreditLine, DebitCard } from './products';

export interface Person extends Birth {
  birthCity: string;
  birthProvince: string;
  fiscalCode: string;
  phone: string;
  email: string;
  street: string;
  city: string;
  postalCode: string;
  province: string;
  /** Fields of the profile that this person has otherwise. */
  profile?: Partial<Persona>;
  /** Where they pay taxes, unless it is here. */
  fiscalResidency?: string;
  /** Where they live, in words; empty when they have never told. */
  nation?: string;
}

/** A phone that signs for the customer. */
export interface Token extends TokenOnBank {
  seed: string;
}

export type Privacy = Record<
  'contractualObligations' | 'marketResearch' | 'salePromotion' | 'europeanPrivacy',
  boolean | null
>;

export interface ProviderConsent {
  consentId: string;
  /** By which the provider is known. */
  tppName: string;
  consentType: 'CONFERMAFONDI' | 'INFORMATIVA';
  consentStatus: string;
  consentCreationDate: string;
  validUntil: string;
  lastActionDate: string;
}

/** Someone who can log in, and everything the bank knows of them. */
export interface Customer {
  username: string;
  password: string;
  /** It opens nothing any more, but for a new one. */
  passwordExpired?: boolean;
  /** The password is all that the bank wants. */
  isTrusted?: boolean;
  /** What a developer finds out with this customer, in a few Italian words. */
  about: string;
  customerIdentifier: string;
  agreement: string;
  ndg: string;
  /** The customer's number at the partner bank, for those who have one: they confirm with their password as well. */
  ndgKRT?: string;
  person: Person;
  accounts: Account[];
  debitCards: DebitCard[];
  lines: CreditLine[];
  loans: InstalmentLoan[];
  /** Payments of every kind. */
  orders: Order[];
  mandates: Mandate[];
  /** Whom they have paid before. */
  addressBooks: AddressBooks;
  policies: Policy[];
  insurances: InsurancePolicy[];
  requests: TrackingLight[];
  /** What other banks have done for them until now. */
  portabilities?: Portability[];
  tracings: Tracing[];
  leads: Lead[];
  inbox: InboxMessage[];
  tokens: Token[];
  /** What they let the bank do with their data. */
  privacy?: Privacy;
  /** They get their papers by post: nobody signs on the bank's pages without an address for them. */
  getsDocumentsByPost?: boolean;
  /** Accounts that the bank has on record with their data; their own, unless told otherwise. */
  registeredIbans?: string[];
  /** What they let other companies look up. */
  providerConsents?: ProviderConsent[];
  /** Lets the bank estimate what purchases cost the climate. */
  hasFootprint?: boolean;
  /** Phones that log in without a typed code make theirs from one of these. */
  clientKeys: string[];
}

type Given = Omit<Partial<Customer>, 'person'> & {
  username: string;
  about: string;
  person: Birth & Pick<Person, 'birthCity' | 'birthProvince'> & Partial<Person>;
};

export function newCustomer({ person, ...given }: Given): Customer {
  const { username } = given;
  return {
    password: 'Segreta1',
    customerIdentifier: digitsOf(`customer ${username}`, 14),
    agreement: '100',
    ndg: digitsOf(`ndg ${username}`, 8),
    accounts: [],
    debitCards: [],
    lines: [],
    loans: [],
    orders: [],
    mandates: [],
    addressBooks: {},
    policies: [],
    insurances: [],
    requests: [],
    tracings: [],
    leads: [],
    inbox: [],
    tokens: [],
    clientKeys: [],
    ...given,
    person: {
      fiscalCode: fiscalCodeOf(person),
      phone: `+39333${digitsOf(`phone ${username}`, 7)}`,
      email: `${username}@posta.example`,
      street: 'Via dei Tigli 12',
      city: 'Milano',
      postalCode: '20124',
      province: 'MI',
      ...person,
    },
  };
}

/** Whether the dossier is one of the customer's own, whatever it is of. */
export const ownsDossier = (customer: Customer, dossierNumber: string): boolean =>
  [customer.accounts, customer.debitCards, customer.lines, customer.loans, customer.policies]
    .flat()
    .some((product) => product.dossierNumber === dossierNumber);

/** Holds a current or a deposit account: then the phone signs, and no code is typed. */
export const isBancario = ({ accounts }: Customer) => accounts.length > 0;
