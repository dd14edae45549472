import { platform } from '../../../Device/platform';
import { canAddPaymentPass } from '../../../Device/wallet';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isAppleWalletTestUser } from '../../../Utils/productLookup';

/** Whether there is a wallet on this phone that could take a card. An iPhone has to be asked. */
export function useHasWallet(): boolean {
  const { disableAppleWallet } = useSelector(userSelectors.getEnvironment) ?? {};
  const username = useSelector(userSelectors.getUsername);
  const isOff = String(disableAppleWallet) === 'true' && !isAppleWalletTestUser(username);
  const { data = false } = useRead(['canAddPaymentPass'], canAddPaymentPass, {
    waits: platform !== 'ios' || isOff,
    onFail: (failure) => reportFailure(failure, { log: 'ko canAddPaymentPass' }),
  });
  return platform !== 'ios' || (!isOff && data);
}
