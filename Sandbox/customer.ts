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
  /** Overrides fields of the generated profile. */
  profile?: Partial<Persona>;
  /** The three-letter code of the country where the person pays taxes, such as "CHE". The default is "ITA". */
  fiscalResidency?: string;
  /** The name of the country of residence. The default is "ITALIA". Empty if the bank doesn't know the country. */
  nation?: string;
}

/** A phone that can sign the customer's operations. */
export interface Token extends TokenOnBank {
  seed: string;
}

export type Privacy = Record<
  'contractualObligations' | 'marketResearch' | 'salePromotion' | 'europeanPrivacy',
  boolean | null
>;

export interface ProviderConsent {
  consentId: string;
  /** The name of the third-party provider, which also identifies the provider. */
  tppName: string;
  consentType: 'CONFERMAFONDI' | 'INFORMATIVA';
  consentStatus: string;
  consentCreationDate: string;
  validUntil: string;
  lastActionDate: string;
}

export interface Customer {
  username: string;
  password: string;
  /** An expired password doesn't open a session. The customer has to set a new password first. */
  passwordExpired?: boolean;
  /** The customer logs in with the password only, without a code or signature. */
  isTrusted?: boolean;
  /** Tells developers what they can try with this customer. In Italian, for the sandbox's page. */
  about: string;
  customerIdentifier: string;
  agreement: string;
  ndg: string;
  /** The customer's number at the partner bank. Customers who have one also confirm operations with their password. */
  ndgKRT?: string;
  person: Person;
  accounts: Account[];
  debitCards: DebitCard[];
  lines: CreditLine[];
  loans: InstalmentLoan[];
  orders: Order[];
  mandates: Mandate[];
  addressBooks: AddressBooks;
  policies: Policy[];
  insurances: InsurancePolicy[];
  requests: TrackingLight[];
  /** Requests to move direct debits and other services from another bank to this one. */
  portabilities?: Portability[];
  tracings: Tracing[];
  leads: Lead[];
  inbox: InboxMessage[];
  tokens: Token[];
  /** The customer's privacy consents. A consent is null until the customer gives or refuses it. */
  privacy?: Privacy;
  /** The customer gets documents by post. The bank then has no e-mail address for signing online. */
  getsDocumentsByPost?: boolean;
  /** The IBANs in the customer's profile. The default is the customer's current accounts. */
  registeredIbans?: string[];
  providerConsents?: ProviderConsent[];
  /** The customer lets the bank estimate the carbon footprint of purchases. */
  hasFootprint?: boolean;
  /** Keys of known phones. Such a phone computes its login code from the key, so the customer types no code. */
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

/** Whether an account, card, credit line, loan or policy with this dossier number belongs to the customer. */
export const ownsDossier = (customer: Customer, dossierNumber: string): boolean =>
  [customer.accounts, customer.debitCards, customer.lines, customer.loans, customer.policies]
    .flat()
    .some((product) => product.dossierNumber === dossierNumber);

/** Whether the customer has an account. Such customers confirm with their phone's signature instead of an SMS code. */
export const isBancario = ({ accounts }: Customer) => accounts.length > 0;
