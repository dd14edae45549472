/** What a customer lets a payment provider outside the bank look up. */
export interface Consent {
  consentId?: string;
  consentType?: string;
  /** In any case: "valid", "VALID". */
  consentStatus?: string;
  consentCreationDate?: string | null;
  validUntil?: string | null;
  lastActionDate?: string | null;
  /** Whose it is. */
  tppName?: string;
}

export interface Provider {
  /** By which providers are told apart. */
  tppName?: string;
  businessName?: string;
  tppRegistrationNumber?: string;
  id?: string | null;
  consens?: Consent[] | null;
}

export interface Providers {
  /** The newest first. */
  consents: Consent[];
  /** To whom the customer can give a new one. */
  offered: Provider[];
}

const isOpen = ({ consentType, consentStatus }: Consent) =>
  consentType === 'CONFERMAFONDI' && consentStatus !== 'valid' && consentStatus !== 'received';

function isOffered({ id, consens }: Provider): boolean {
  if (!consens?.length) return true;
  // Some come with their state in words.
  return !consens.some(({ consentStatus }) => consentStatus === 'Valido') && (id == null || consens.some(isOpen));
}

/** A provider without a list of consents has none. */
export function buildThirdPartLists(providers: Provider[]): Providers {
  const consents = providers.flatMap(({ tppName, consens }) => (consens ?? []).map((one) => ({ ...one, tppName })));
  const valid = new Set(
    providers.filter(({ consens }) => consens?.some(({ consentStatus }) => consentStatus === 'Valido')).map(nameOf),
  );
  const offered = providers.filter((provider) => isOffered(provider) && !valid.has(provider.tppName));
  const timeOf = ({ lastActionDate }: Consent) => Date.parse(lastActionDate ?? '') || 0;
  return {
    consents: consents.toSorted((a, b) => timeOf(b) - timeOf(a)),
    offered: offered.filter(
      (provider, index) => offered.findIndex((one) => nameOf(one) === nameOf(provider)) === index,
    ),
  };
}

const nameOf = ({ tppName }: Provider) => tppName;

export const isRevocable = ({ consentStatus = '' }: Consent): boolean => /^(valid|received)$/i.test(consentStatus);
