import { data, OK } from '../answers';
import type { Module } from '../bank';
import type { Customer, Privacy } from '../customer';
import { operation } from '../operations';

/** What customers let the bank do with their data. */

const PRIVACY = '/digitalbank/PrivacyConsentMng/rest/PrivacyConsent/V1';

const privacyOf = ({ privacy }: Customer): Privacy =>
  privacy ?? { contractualObligations: false, marketResearch: false, salePromotion: false, europeanPrivacy: true };

const change = operation<Privacy>('Consensi privacy', {
  confirmedBy: 'signatureOrCode',
  wrongPassword: ['006FAF9014', 'PASSWORD_INVALID'],
  isSame: (call, privacy) =>
    JSON.stringify(call.json<{ privacyData: Privacy }>().privacyData) === JSON.stringify(privacy),
});

export const consents: Module = {
  services: {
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
