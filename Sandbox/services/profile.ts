import type { Address, Contact, Persona } from '../../App/Models/customer';
import { toDate } from '../../App/Utils/dates';
import { data, error, html, OK } from '../answers';
import type { Bank, BankAnswer, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { operation } from '../operations';
import { isIban } from '../papers';
import { makePdf } from '../pdf';
import { profileOf } from '../records';
import { archiveOf } from './documents';

/** What customers change of their own data: they send the whole record each time, and the bank keeps it as it comes. */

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
  /** Names a document in the archive. */
  identificationNumber?: string;
  docType?: number;
}

interface Update {
  customer: { ndg?: string; customerIdentifier?: string };
  personalData?: PersonalData;
  /** Sent in place of the personal data. */
  bank?: { iban: string; openingYear: number };
}

/** The record speaks Italian, and what is sent has codes. */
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

/** What is wrong with the data, if anything. */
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
  // Of several numbers of one kind the app knows the first.
  const firsts = Object.keys(sent).map((type) => before.find((known) => known.type === type));
  return [
    // A number that comes back empty is one that the customer has taken out.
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

function keep(customer: Customer, sent: PersonalData, now: number): void {
  const before = profileOf(customer);
  const { person } = customer;
  const { identityDocument: paper, maritalStatus = '' } = sent;
  const changed: Partial<Persona> = {
    registry: {
      ...before.registry,
      // The same for women and men: who was "NUBILE" stays it.
      maritalStatus:
        maritalStatus === 'SINGLE' && before.registry?.maritalStatus === 'NUBILE'
          ? 'NUBILE'
          : (maritalStatuses[maritalStatus] ?? before.registry?.maritalStatus),
      numberOfSons: sent.sonsNumber == null ? null : Number(sent.sonsNumber),
      surePep: sent.politicalyExsposedFlag ?? false,
      usacitizenship: sent.usaCitizenFlag ?? before.registry?.usacitizenship,
    },
    // Homes abroad are sent without their postcode.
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
    const said = call.json<Update>();
    return JSON.stringify([said.personalData, said.bank]) === JSON.stringify([personalData, bank]);
  },
});

const ibansOf = ({ registeredIbans, accounts }: Customer): string[] =>
  registeredIbans ?? accounts.filter(({ kind }) => kind === 'current').map(({ iban }) => iban);

/** Three branches of work; those that the sandbox's customers have, and one that nobody has. */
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

    /** What the bank's site says of looking up accounts at other banks. */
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
        if (personalData) keep(customer, personalData, bank.now());
        if (account) customer.registeredIbans = [account.iban];
        return data(OK);
      }),

    [`GET ${CUSTOMERS}/ibanBanks`]: (_call, _bank, customer) => data({ iban: ibansOf(customer) }),

    /** Asks the other bank whose the account is. "05888" doesn't take part, and "05777" knows none of our customers. */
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
