import { platform } from '../../../Device/platform';
import { canAddPaymentPass } from '../../../Device/wallet';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isAppleWalletTestUser } from '../../../Utils/productLookup';

/**
 * Whether the app shows the card's wallets. On an iPhone, only if the phone can add cards and the bank hasn't switched
 * the feature off.
 */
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
