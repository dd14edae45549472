import type { TokenOnDevice } from '../../../Models/customer';
import type { BankAccount, UserProducts } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { joinFraudSession } from '../../../Services/fraud';
import { writeLog } from '../../../Services/logging';
import { withCustomerNdg, transactions } from '../../../Services/movements';
import { getNavigationState, navigate } from '../../../Services/navigation';
import { productLights } from '../../../Services/products';
import { registerForPush } from '../../../Services/push';
import { trackPushEvent } from '../../../Services/pushEvents';
import { abandonSessions } from '../../../Services/session';
import { getProfile, initUserSession } from '../../../Services/sharedCalls';
import { thisSession } from '../../../Services/thisSession';
import { getTokenSNListWithNickName } from '../../../Services/token';
import { actions, store } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { isContoCorrenteActive, isContoDepositoActive } from '../../../Utils/productState';
import { settings } from '../../../Utils/settings';

const { dispatch } = store;

/** What the home can't do without has not come. */
class NoStart extends Error {
  constructor(
    message: string,
    override readonly cause: unknown,
    /** What the customer reads, where the bank's own code has no say. */
    readonly feedback?: string,
  ) {
    super(message);
  }
}

/** Without the token library's list there is none: its readers expect one. */
async function listTokens(): Promise<TokenOnDevice[]> {
  const found = await getTokenSNListWithNickName();
  return Array.isArray(found) ? found : [];
}

/** The list of products may be older than the last payment. One account after the other, as the bank wants it. */
async function refreshBalances({ bankAccountLight, depositAccountLight }: UserProducts): Promise<void> {
  const isCurrent = thisSession();
  const refresh = (account: BankAccount, deposit: boolean) =>
    transactions(withCustomerNdg(account, deposit), { onlyBalance: true }).catch((error) =>
      writeLog('ERROR', `transaction ${deposit ? 'depositAccount' : 'bankAccount'} error`, error),
    );
  const accounts = [
    ...bankAccountLight.filter(isContoCorrenteActive).map((account) => ({ account, deposit: false })),
    ...depositAccountLight.filter(isContoDepositoActive).map((account) => ({ account, deposit: true })),
  ];
  for (const { account, deposit } of accounts) {
    if (!isCurrent()) return;
    await refresh(account, deposit);
  }
}

/** Gives nothing when the session has expired, or the customer has left. */
async function loadCustomer(isOver: () => boolean): Promise<UserProducts | undefined> {
  const [user, profile] = await Promise.allSettled([initUserSession(), getProfile()]);
  if (isOver()) return undefined;
  if (user.status === 'rejected') throw new NoStart('ko init user session', user.reason);
  if (profile.status === 'rejected') throw new NoStart('ko get profile', profile.reason);
  if (!user.value || !profile.value) return undefined;
  const { person, mainRegistry } = profile.value.data?.customerData ?? {};
  if (!person || !mainRegistry) throw new Error('A profile without a customer');

  const { customerIdentifier, agreement } = store.getState().user;
  const demo = [customerIdentifier, mainRegistry.customerIdentifier].includes(settings.demoCustomerIdentifier);
  dispatch(actions.setUtenteTarvo(demo));
  dispatch(actions.setBauUserInfo(user.value.objReturn));
  dispatch(actions.setPersonaBD(person));
  dispatch(actions.SetBDMainRegistry(mainRegistry));
  void listTokens().then((tokens) => dispatch(actions.setTokenDev(tokens)));
  if (mainRegistry.ndg) {
    registerForPush(mainRegistry.ndg).catch((error) => writeLog('ERROR', 'HomeWithNavbar: push user', error));
  }
  try {
    return await productLights({ fiscalCode: person.registry?.fiscalNumber ?? '', agreement, demo });
  } catch (error) {
    throw new NoStart('ko product lights', error, ErrorMessages.errAccesso);
  }
}

/** A home without its customer is of no use: back to the door, where they can try again. */
function giveUp(failure: unknown): void {
  const { message, cause, feedback } =
    failure instanceof NoStart ? failure : new NoStart('HomeWithNavbar: error on init', failure);
  void abandonSessions();
  navigate('Login', { problem: feedback ?? getErrorMessage(cause) });
  reportFailure(cause, { log: `${message} - LOGOUT` });
}

/**
 * Loads who the customer is and what they hold into the store, from where the home fills in. Gives what ends it, for when
 * the home goes away: nothing that comes later is stored, or reported to the customer.
 */
export function startSession(): () => void {
  let stopped = false;
  // An expired session has led to the login by now, although the home may still have to be taken away.
  const isOver = () => stopped || getNavigationState()[0]?.name !== 'Home';

  async function start(): Promise<void> {
    const products = await loadCustomer(isOver);
    if (!products || isOver()) return;
    void refreshBalances(products);
    trackPushEvent('homepage-loaded');
    const userId = store.getState().user.username;
    await joinFraudSession({ userId }).catch((error) => writeLog('ERROR', 'Cleafy: ko set username', error));
  }

  dispatch(actions.setLogged(true));
  start().catch((failure) => (isOver() ? undefined : giveUp(failure)));
  return () => {
    stopped = true;
  };
}
