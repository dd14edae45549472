import { callChannelPlainService } from '../../../Services/Http';
import type { Correlated, Operation } from '../../../Services/operations';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getInfoIbanSepa } from '../../../Utils/validation';
import type { Delivery } from '../CardDelivery/useCardDelivery';

interface NewDebitCard {
  /** Of the account that the card will take its money from. */
  iban: string;
  delivery: Delivery;
}

function bodyOf({ iban, delivery }: NewDebitCard) {
  const { branchId, principal } = userSelectors.getPersonaBD(store.getState()) ?? {};
  return {
    operator: { branchId, principal },
    senderCurrentAccount: { iban, accountNumber: getInfoIbanSepa(iban).accountNumber },
    deliveryType: delivery,
    // The bank finds the branch by itself.
    agency: { id: '' },
  };
}

/** Asks for a debit card for an account that has none. */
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
