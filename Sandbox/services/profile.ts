import type { Address, Contact, Persona } from '../../App/Models/customer';
import { toDate } from '../../App/Utils/dates';
import { isIban } from '../../App/Utils/validation';
import { data, error, html, OK } from '../answers';
import type { Bank, BankAnswer, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { makePdf } from '../pdf';
import { profileOf } from '../records';
import { archiveOf } from './documents';

/**
 * Changes the customer's personal data. The app always sends the whole record, not only what the customer has changed.
 */

const CUSTOMERS = '/digitalbank/CustomerManagementMng/rest/customerManagement/V1';
const UPDATES = '/digitalbank/PersonalDataMng/rest/customerManagement/V1/personalDataUpdates';

interface PersonalData {
  residence: Address;
  domicile: Address;
  contacts: { homePhoneNumber?: string; workPhoneNumber?: string; email?: string };
  maritalStatus?: string;
  sonsNumber?: number | string | null;
  usaCitizenFlag?: boolean;
  politicalyExsposedFlag?: boolean;
  countryOfActivity?: string;
  fiscalResidency?: string;
  usadocument?: Proof;
  residenceDocument?: Proof;
  identityDocument?: Proof & {
    docNumber?: string;
    rear?: string | null;
    isseDate: string;
    expiryDate: string;
    issuer: string;
  };
}

interface Proof {
  /** The encrypted ID of an uploaded document. */
  identificationNumber?: string;
  docType?: number;
}

interface Update {
  customer: { ndg?: string; customerIdentifier?: string };
  personalData?: PersonalData;
  /**
   * The IBAN to register for the customer, in place of all earlier ones. The app sends this instead of `personalData`.
   */
  bank?: { iban: string; openingYear: number };
}

/** The app sends the marital status in English, but the customer's record has it in Italian. */
const maritalStatuses: Record<string, string> = {
  SINGLE: 'CELIBE',
  MARRIED: 'SPOSATO',
  COHABITANT: 'CONVIVENTE',
  DIVORCED: 'DIVORZIATO',
  WIDOWED: 'VEDOVO',
};

const isArchived = (bank: Bank, { username }: Customer, { identificationNumber }: Proof = {}) =>
  identificationNumber === undefined ||
  archiveOf(bank).documents.some((one) => one.username === username && one.id === decipher(identificationNumber));

const isMoved = (residence: Address, before: Address | null | undefined) =>
  (['street', 'number', 'nation'] as const).some((field) => (residence[field] ?? '') !== (before?.[field] ?? ''));

function refusalOf(bank: Bank, customer: Customer, sent: PersonalData): BankAnswer | undefined {
  const { residence, domicile, contacts, usadocument, residenceDocument, identityDocument } = sent;
  const isWhole = contacts.email && [residence, domicile].every(({ street, city, nation }) => street && city && nation);
  if (!isWhole) return error('005VE0129', 'Dati obbligatori mancanti');
  const proofs = [usadocument, residenceDocument, identityDocument];
  if (!proofs.every((proof) => isArchived(bank, customer, proof))) return error('DOC003', 'Documento sconosciuto');
  const isProved = !isMoved(residence, profileOf(customer).residency) || residenceDocument?.identificationNumber;
  return isProved ? undefined : error('DOC004', 'Manca il documento che prova la residenza');
}

function contactsAfter(before: Contact[], { email, ...phones }: PersonalData['contacts'], now: number): Contact[] {
  const emails = before.filter(({ official, type }) => official && type?.toLowerCase() === 'email');
  const newest = emails.toSorted((a, b) => (b.insertDate ?? 0) - (a.insertDate ?? 0))[0];
  const sent: Record<string, string | undefined> = { CASA: phones.homePhoneNumber, UFFICIO: phones.workPhoneNumber };
  const added = Object.entries(sent).filter(([type, value]) => value && !before.some((known) => known.type === type));
  if (email !== newest?.value) added.push(['EMAIL', email]);
  // The app shows and changes only the first phone number of each kind.
  const firsts = Object.keys(sent).map((type) => before.find((known) => known.type === type));
  return [
    // An empty phone number means that the customer has deleted it.
    ...before
      .map((known) => (firsts.includes(known) ? { ...known, value: sent[known.type ?? ''] } : known))
      .map((known) => (known === newest && email !== known.value ? { ...known, state: 'KO' } : known))
      .filter(({ value }) => value),
    ...added.map(([type, value]) => ({
      type,
      value,
      official: type === 'EMAIL',
      customerArea: type === 'EMAIL',
      state: 'OK',
      insertDate: now,
    })),
  ];
}

const documentAfter = ({
  docType,
  docNumber,
  rear,
  isseDate,
  expiryDate,
  issuer,
}: PersonalData['identityDocument'] & {}) => ({
  type: docType,
  number: docNumber,
  rear,
  issueDate: toDate(isseDate).getTime(),
  expirationDate: toDate(expiryDate).getTime(),
  issuePlace: issuer,
});

function savePersonalData(customer: Customer, sent: PersonalData, now: number): void {
  const before = profileOf(customer);
  const { person } = customer;
  const { identityDocument: paper, maritalStatus = '' } = sent;
  const changed: Partial<Persona> = {
    registry: {
      ...before.registry,
      // The app sends SINGLE for women and men, but the record has a word of its own for women: keep that.
      maritalStatus:
        maritalStatus === 'SINGLE' && before.registry?.maritalStatus === 'NUBILE'
          ? 'NUBILE'
          : (maritalStatuses[maritalStatus] ?? before.registry?.maritalStatus),
      numberOfSons: sent.sonsNumber == null ? null : Number(sent.sonsNumber),
      surePep: sent.politicalyExsposedFlag ?? false,
      usacitizenship: sent.usaCitizenFlag ?? before.registry?.usacitizenship,
    },
    // The app sends addresses abroad ("EE") without a postcode: keep the old one.
    residency: {
      ...sent.residence,
      ...(sent.residence.province === 'EE' && { postalCode: before.residency?.postalCode }),
    },
    domicile: sent.domicile,
    contacts: contactsAfter(before.contacts ?? [], sent.contacts, now),
    identityDocuments: paper ? [documentAfter(paper)] : before.identityDocuments,
    profession: { profession: { ...before.profession?.profession, countryOfActivity: sent.countryOfActivity } },
  };
  person.profile = { ...before, ...changed };
  person.fiscalResidency = sent.fiscalResidency;
}

const change = operation<Update>('Modifica dei tuoi dati', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['006FAF9014', 'PASSWORD_INVALID'],
  isSame(call, { personalData, bank }) {
    const sent = call.json<Update>();
    return JSON.stringify([sent.personalData, sent.bank]) === JSON.stringify([personalData, bank]);
  },
});

const ibansOf = ({ registeredIbans, accounts }: Customer): string[] =>
  registeredIbans ?? accounts.filter(({ kind }) => kind === 'current').map(({ iban }) => iban);

const professions = [
  [{ IMP: 'IMPIEGATO', DIR: 'DIRIGENTE' }, { OPE: 'OPERAIO' }],
  [{ LIB: 'LIBERO PROFESSIONISTA & CONSULENTE' }],
];

export const profile: Module = {
  open: {
    'GET /digitalbank/EirMng/rest/public/profession/V1/professions': () =>
      data({
        contracts: professions.map((categories) => ({
          contractCategory: categories.map((roles) => ({
            role: Object.entries(roles).map(([identificationKey, description]) => ({
              detailIBM: { identificationKey, description },
              detail: [{ description }],
            })),
          })),
        })),
      }),

    /** The privacy notice about checking whether an IBAN at another bank belongs to the customer. */
    'GET /documenti/trasparenza/PYCIBA.pdf': () => ({
      status: 200,
      headers: { 'content-type': 'application/pdf' },
      body: makePdf('Informativa Privacy CheckIban'),
    }),
  },

  services: {
    [`POST ${UPDATES}`]: (call, bank, customer) => {
      const update = call.json<Update>();
      const { ndg, customerIdentifier } = update.customer;
      if (ndg !== customer.ndg || customerIdentifier !== customer.customerIdentifier) {
        return error('CLI001', 'Cliente sconosciuto');
      }
      const refusal = update.personalData && refusalOf(bank, customer, update.personalData);
      if (refusal) return refusal;
      const signs = { a: customer.person.fiscalCode };
      return data({ ...OK, correlationId: change.prepare(bank, customer, update, signs) });
    },

    [`PUT ${UPDATES}`]: (call, bank, customer) =>
      change.execute(call, bank, customer, ({ personalData, bank: account }) => {
        if (personalData) savePersonalData(customer, personalData, bank.now());
        if (account) customer.registeredIbans = [account.iban];
        return data(OK);
      }),

    [`GET ${CUSTOMERS}/ibanBanks`]: (_call, _bank, customer) => data({ iban: ibansOf(customer) }),

    /**
     * Checks whether an account at another bank is the customer's. "05888" stands for a bank that doesn't support this
     * check, "05777" for one that always says no.
     */
    'POST /digitalbank/checkexternalibanmngmdt/checkexternaliban/': (call) => {
      const { iban = '' } = call.json<{ iban?: string }>();
      const result =
        !isIban(iban) || iban.slice(5, 10) === '05777' ? 'KO' : iban.slice(5, 10) === '05888' ? 'NA' : 'OK';
      return { ...data(null), body: JSON.stringify({ data: {}, errors: null, messageResponse: { result } }) };
    },

    [`POST ${CUSTOMERS}/exportPersonalData`]: (_call, bank, { person }) => {
      bank.send('email', person.email, 'In allegato trovi i tuoi dati personali, in formato PDF.');
      return data(OK);
    },

    [`GET ${CUSTOMERS}/portabilities`]: ({ query }, _bank, { person }) => {
      if (query.size > 1) return html(400, 'Parametri sconosciuti');
      const lines = [`Codice fiscale ${person.fiscalCode}`, `Professione ${query.get('personProfession') ?? ''}`];
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf(`${person.name} ${person.surname}`, lines),
      };
    },
  },
};
