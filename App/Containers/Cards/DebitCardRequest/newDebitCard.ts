import { callChannelPlainService } from '../../../Services/Http';
import type { Correlated, Operation } from '../../../Services/operations';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getInfoIbanSepa } from '../../../Utils/validation';
import type { Delivery } from '../CardDelivery/useCardDelivery';

interface NewDebitCard {
  /** IBAN of the current account that the card will charge. */
  iban: string;
  delivery: Delivery;
}

function bodyOf({ iban, delivery }: NewDebitCard) {
  const { branchId, principal } = userSelectors.getPersonaBD(store.getState()) ?? {};
  return {
    operator: { branchId, principal },
    senderCurrentAccount: { iban, accountNumber: getInfoIbanSepa(iban).accountNumber },
    deliveryType: delivery,
    // The request doesn't contain the branch that the customer has chosen.
    agency: { id: '' },
  };
}

export const newDebitCard: Operation<NewDebitCard, Correlated> = {
  kind: 'newDebitCard',
  confirmedBy: 'signature',
  prepare: (input) => callChannelPlainService('POST', 'AperturaDebitCardPrepare', { body: bodyOf(input) }),
  signs: ({ input: { iban } }) => ({ a: getInfoIbanSepa(iban).accountNumber }),
  execute: ({ input }, { headers, security }) =>
    callChannelPlainService('POST', 'AperturaDebitCardPrepare', {
      pathParts: ['identificationKey'],
      headers,
      body: { ...bodyOf(input), security },
    }),
  refresh: null,
};
