import type { Address, Contact, MainRegistry, Persona } from '../../../Models/customer';
import { ITALY } from '../../../Utils/nations';
import { sort } from '../../../Utils/text';

/** The customer as the bank holds them. */
export interface Profile {
  person: Persona;
  mainRegistry: MainRegistry;
}

/** A document in the bank's archive that proves what is changed. */
interface ProofDocument {
  identificationNumber?: string;
  docType?: number | null;
}

/** What each change sends, whole: what were left out would be lost. */
export interface PersonalData {
  residence: Omit<Address, 'nationality'>;
  domicile: Omit<Address, 'nationality'>;
  contacts: { homePhoneNumber?: string | null; workPhoneNumber?: string | null; email?: string | null };
  maritalStatus?: string;
  sonsNumber?: number | string | null;
  usaCitizenFlag?: boolean;
  politicalyExsposedFlag: boolean;
  countryOfActivity: string;
  fiscalResidency: string;

  // Only some changes send these.
  /** Named for the residence, it says whether the customer works abroad. */
  foreignResidenceFlag?: boolean;
  /** Named for the work, it says whether the customer pays taxes abroad. */
  foreignWorkerFlag?: boolean;
  usadocument?: ProofDocument;
  residenceDocument?: ProofDocument;
  identityDocument?: ProofDocument & {
    isseDate: string;
    expiryDate: string;
    issuer: string;
    docNumber: string;
    rear: string | null;
  };
}

export const maritalStatuses = ['Celibe/nubile', 'Sposato', 'Convivente', 'Divorziato', 'Vedovo'] as const;

const codes: Record<string, string> = {
  'celibe/nubile': 'SINGLE',
  coniugato: 'MARRIED',
  sposato: 'MARRIED',
  convivente: 'COHABITANT',
  divorziato: 'DIVORCED',
  vedovo: 'WIDOWED',
};

/** The bank's code for a marital status in words; nothing for one that it has no code for. */
export const maritalStatusConversion = (text: string): string | undefined => codes[text.toLowerCase()];

/** As the list of choices has it, where it does: one word stands for single women and men, and for who has never told. */
export function maritalStatusOf({ registry }: Persona): string {
  const stored = registry?.maritalStatus ?? '';
  return /^(celibe|nubile)?$/i.test(stored) ? maritalStatuses[0] : stored;
}

export const isAbroad = (nation: string | null | undefined): boolean => !!nation && nation !== ITALY;

/** Older records name the country of a domicile elsewhere. */
const domicileNation = ({ domicile }: Persona): string => domicile?.nation || domicile?.nationality || '';

const contactOf = (contacts: Contact[], wanted: string) => contacts.find(({ type }) => type === wanted)?.value ?? '';

/** The official e-mail addresses, the newest first. */
export const emailsOf = ({ contacts }: Persona): Contact[] =>
  sort(
    (contacts ?? []).filter(({ official, type }) => official && type?.toLowerCase() === 'email'),
    'insertDate',
  );

export const contactsOf = (person: Persona) => ({
  homePhoneNumber: contactOf(person.contacts ?? [], 'CASA'),
  workPhoneNumber: contactOf(person.contacts ?? [], 'UFFICIO'),
  email: emailsOf(person)[0]?.value ?? undefined,
});

/** The customer's data as they are now, for a change to replace its own. */
export function getPersonalData({ person, mainRegistry }: Profile): PersonalData {
  const { registry, residency, domicile, profession } = person;
  const livesAbroad = isAbroad(residency?.nation);
  return {
    residence: {
      street: residency?.street ?? '',
      number: residency?.number ?? '',
      postalCode: livesAbroad ? '' : (residency?.postalCode ?? ''),
      city: residency?.city ?? undefined,
      province: livesAbroad ? 'EE' : (residency?.province ?? ''),
      nation: residency?.nation ?? undefined,
    },
    domicile: {
      street: domicile?.street ?? '',
      number: domicile?.number ?? '',
      postalCode: domicile?.postalCode ?? '',
      city: domicile?.city ?? '',
      province: domicile?.province ?? '',
      nation: domicileNation(person),
    },
    contacts: contactsOf(person),
    maritalStatus: maritalStatusConversion(maritalStatusOf(person)),
    sonsNumber: registry?.numberOfSons,
    usaCitizenFlag: residency ? !!registry?.usacitizenship : undefined,
    politicalyExsposedFlag: !!registry?.surePep,
    countryOfActivity: profession?.profession?.countryOfActivity || ITALY,
    fiscalResidency: mainRegistry.fiscalResidency || ITALY,
  };
}
