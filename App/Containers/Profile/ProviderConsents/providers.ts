import { toDate } from '../../../Utils/dates';

/** The customer's permission for an outside payment provider to look up account data. */
export interface Consent {
  consentId?: string;
  consentType?: string;
  /** The consent's state. The bank sends it in upper or lower case: "valid", "VALID". */
  consentStatus?: string;
  /** Dates are texts such as "2027-03-01", some with a time and an offset, or milliseconds. */
  consentCreationDate?: string | number | null;
  validUntil?: string | number | null;
  lastActionDate?: string | number | null;
  /** The name of the provider that has the consent. */
  tppName?: string;
}

export interface Provider {
  /** Identifies the provider. */
  tppName?: string;
  businessName?: string;
  tppRegistrationNumber?: string;
  id?: string | null;
  consens?: Consent[] | null;
}

export interface Providers {
  /** All of the customer's consents, newest first. */
  consents: Consent[];
  /** The providers to which the customer can give a new consent. */
  offered: Provider[];
}

const isOpen = (consent: Consent) => consent.consentType === 'CONFERMAFONDI' && !isRevocable(consent);

function isOffered({ id, consens }: Provider): boolean {
  if (!consens?.length) return true;
  // Some providers list a valid consent as "Valido".
  return !consens.some(({ consentStatus }) => consentStatus === 'Valido') && (id == null || consens.some(isOpen));
}

export function buildThirdPartLists(providers: Provider[]): Providers {
  const consents = providers.flatMap(({ tppName, consens }) => (consens ?? []).map((one) => ({ ...one, tppName })));
  const valid = new Set(
    providers.filter(({ consens }) => consens?.some(({ consentStatus }) => consentStatus === 'Valido')).map(nameOf),
  );
  const offered = providers.filter((provider) => isOffered(provider) && !valid.has(provider.tppName));
  const timeOf = ({ lastActionDate }: Consent) => toDate(lastActionDate ?? NaN).getTime() || 0;
  return {
    consents: consents.toSorted((a, b) => timeOf(b) - timeOf(a)),
    offered: offered.filter(
      (provider, index) => offered.findIndex((one) => nameOf(one) === nameOf(provider)) === index,
    ),
  };
}

const nameOf = ({ tppName }: Provider) => tppName;

export const isRevocable = ({ consentStatus = '' }: Consent): boolean => /^(valid|received)$/i.test(consentStatus);
