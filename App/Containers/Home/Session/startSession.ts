import type { TokenOnDevice } from '../../../Models/customer';
import type { BankAccount, UserProducts } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { joinFraudSession } from '../../../Services/fraud';
import { writeLog } from '../../../Services/logging';
import { transactions, withCustomerNdg } from '../../../Services/movements';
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

class StartFailure extends Error {
  constructor(
    message: string,
    override readonly cause: unknown,
    /** The message for the customer. If undefined, the bank's error code decides the message. */
    readonly feedback?: string,
  ) {
    super(message);
  }
}

/** The token library returns an error object if there are no tokens, but the store needs a list. */
async function listTokens(): Promise<TokenOnDevice[]> {
  const found = await getTokenSNListWithNickName();
  return Array.isArray(found) ? found : [];
}

/**
 * Reloads the balances: those in the list of products may be older than the last payment. The bank wants one request at
 * a time.
 */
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

/**
 * Loads the customer's data into the store, and returns the products. Returns undefined if the session has expired or
 * the customer has left the home.
 */
async function loadCustomer(isOver: () => boolean): Promise<UserProducts | undefined> {
  const [user, profile] = await Promise.allSettled([initUserSession(), getProfile()]);
  if (isOver()) return undefined;
  if (user.status === 'rejected') throw new StartFailure('ko init user session', user.reason);
  if (profile.status === 'rejected') throw new StartFailure('ko get profile', profile.reason);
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
    throw new StartFailure('ko product lights', error, ErrorMessages.errAccesso);
  }
}

function returnToLogin(failure: unknown): void {
  const { message, cause, feedback } =
    failure instanceof StartFailure ? failure : new StartFailure('HomeWithNavbar: error on init', failure);
  // Log the failure before the logout: afterwards the log entry wouldn't name the customer.
  reportFailure(cause, { log: `${message} - LOGOUT` });
  void abandonSessions();
  navigate('Login', { problem: feedback ?? getErrorMessage(cause) });
}

/**
 * Loads the customer's data and products into the store. The home shows them as they arrive. Returns a cleanup function
 * for the home's unmount, which stops the loading and hides later failures from the customer.
 */
export function startSession(): () => void {
  let stopped = false;
  // After an expired session the app is already at the login, but the home may not be unmounted yet.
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
  start().catch((failure) => (isOver() ? undefined : returnToLogin(failure)));
  return () => {
    stopped = true;
  };
}
