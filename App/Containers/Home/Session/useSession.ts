import { useEffect } from 'react';
import { useInitErrorCMSService } from '../../../Services/errorTexts';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { loadAccountDetails } from './accountDetails';
import { loadOffersAndServices } from './offers';
import { startSession } from './startSession';

/**
 * Starts the customer's session in the app. The home mounts once for each login, and unmounts when the session ends.
 */
export function useSession(): void {
  useInitErrorCMSService();
  useEffect(startSession, []);
  useEffect(loadOffersAndServices, []);

  // Compares only IBANs: a new balance changes the accounts in the store, too, but their details stay the same.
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
