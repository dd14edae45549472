import { useEffect } from 'react';
import { useInitErrorCMSService } from '../../../Services/errorTexts';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { loadAccountDetails } from './accountDetails';
import { loadOffersAndServices } from './offers';
import { startSession } from './startSession';

/** The home opens once for each login: with it the customer's session in the app begins, and ends. */
export function useSession(): void {
  useInitErrorCMSService();
  useEffect(startSession, []);
  useEffect(loadOffersAndServices, []);

  // Balances change the accounts too: only other accounts are worth asking about.
  const ibans = useSelector((state) =>
    userSelectors
      .getBankAccountLight(state)
      .map(({ iban }) => iban)
      .join(),
  );
  useEffect(() => {
    if (ibans) loadAccountDetails();
  }, [ibans]);
}
