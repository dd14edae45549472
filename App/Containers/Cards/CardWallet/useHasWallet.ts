import { platform } from '../../../Device/platform';
import { canAddPaymentPass } from '../../../Device/wallet';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isAppleWalletTestUser } from '../../../Utils/productLookup';

/** Whether the customer can see the card's wallets. On an iPhone, this depends on whether the phone can add cards. */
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
