import { toLocalIso } from '../../App/Utils/dates';
import { createGUID } from '../../App/Utils/identifiers';
import { data, error, OK } from '../answers';
import type { Module } from '../bank';
import type { Customer, Privacy, ProviderConsent } from '../customer';
import { operation } from '../operations';

const PRIVACY = '/digitalbank/PrivacyConsentMng/rest/PrivacyConsent/V1';

const privacyOf = ({ privacy }: Customer): Privacy =>
  privacy ?? { contractualObligations: false, marketResearch: false, salePromotion: false, europeanPrivacy: true };

const change = operation<Privacy>('Consensi privacy', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['006FAF9014', 'PASSWORD_INVALID'],
  isSame: (call, privacy) =>
    JSON.stringify(call.json<{ privacyData: Privacy }>().privacyData) === JSON.stringify(privacy),
});

const PROVIDERS = '/digitalbank/UnlockUserCredentialMng/rest/userCredential/V1/psd2Consent';

/** Companies that may ask whether an account holds enough money, if the customer consents. */
const providers = [
  { tppName: 'CORVENA PAY SPA', businessName: 'Corvena Pay', tppRegistrationNumber: 'PSDIT-BI-16005', id: '1' },
  { tppName: 'FONDI & CONTI #1', businessName: 'Fondi & Conti', tppRegistrationNumber: 'PSDIT-BI-16112', id: '2' },
  { tppName: 'LUMENA WALLET SRL', businessName: 'Lumena Wallet', tppRegistrationNumber: 'PSDIT-BI-16230', id: '3' },
];

interface ProviderBody {
  tppName: string;
  /** The consent to revoke. Missing when the customer gives a new one. */
  consentId?: string;
}

const wrongPassword: [string, string] = ['004FAF9011', 'Authentication failed'];

const permission = operation<string>('Nuovo consenso a terze parti', {
  wrongPassword,
  isSame: (call, name) => call.json<ProviderBody>().tppName === name,
});

const revocation = operation<ProviderConsent>('Revoca del consenso a terze parti', {
  wrongPassword,
  isSame: ({ query }, { consentId, tppName }) =>
    query.get('consentId') === consentId && query.get('tppName') === tppName,
});

const newConsent = (tppName: string, now: number): ProviderConsent => ({
  consentId: createGUID(),
  tppName,
  consentType: 'CONFERMAFONDI',
  consentStatus: 'valid',
  consentCreationDate: toLocalIso(now),
  validUntil: toLocalIso(now + 180 * 86_400_000).slice(0, 10),
  lastActionDate: toLocalIso(now).slice(0, 10),
});

export const consents: Module = {
  services: {
    [`GET ${PROVIDERS}`]: (_call, _bank, { providerConsents = [] }) =>
      data({
        tpps: {
          tpp: providers.map((provider) => {
            const given = providerConsents.filter(({ tppName }) => tppName === provider.tppName);
            // Without any consent, a company has no `consens` field.
            return given.length > 0
              ? { ...provider, consens: given.map(({ tppName: _, ...consent }) => consent) }
              : provider;
          }),
        },
      }),

    [`POST ${PROVIDERS}`]: (call, bank, customer) => {
      const { tppName, consentId } = call.json<ProviderBody>();
      const timestamp = String(bank.now());
      const signs = { a: `${customer.customerIdentifier}100`, b: timestamp };
      const consent = customer.providerConsents?.find((one) => one.consentId === consentId);
      if (consentId && !consent) return error('PSD002', 'Consenso sconosciuto');
      if (!providers.some((one) => one.tppName === tppName)) return error('PSD001', 'Terza parte sconosciuta');
      const correlationId = consent
        ? revocation.prepare(bank, customer, consent, signs)
        : permission.prepare(bank, customer, tppName, signs);
      return data({ correlationId, timestamp });
    },

    [`POST ${PROVIDERS}/*`]: (call, bank, customer) =>
      permission.execute(call, bank, customer, (tppName) => {
        customer.providerConsents = [newConsent(tppName, bank.now()), ...(customer.providerConsents ?? [])];
        return data(OK);
      }),

    [`DELETE ${PROVIDERS}`]: (call, bank, customer) =>
      revocation.execute(call, bank, customer, (consent) => {
        Object.assign(consent, { consentStatus: 'revokedByPSU', lastActionDate: toLocalIso(bank.now()).slice(0, 10) });
        return data(OK);
      }),

    [`GET ${PRIVACY}/consents`]: (_call, _bank, customer) => data({ ...OK, privacyData: privacyOf(customer) }),

    [`POST ${PRIVACY}/privacies`]: (call, bank, customer) => {
      const { privacyData } = call.json<{ privacyData: Privacy }>();
      const timestamp = String(bank.now());
      const signs = { a: customer.customerIdentifier + customer.agreement, b: timestamp };
      return data({ ...OK, correlationId: change.prepare(bank, customer, privacyData, signs), timestamp, privacyData });
    },

    [`PUT ${PRIVACY}/privacies/*`]: (call, bank, customer) =>
      change.execute(
        call,
        bank,
        customer,
        (privacy) => {
          customer.privacy = privacy;
          return data(OK);
        },
        call.rest[0],
      ),
  },
};
