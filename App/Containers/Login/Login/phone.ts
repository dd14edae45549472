import type { TokenOnDevice } from '../../../Models/customer';
import { isSdkError } from '../../../Models/sdk';
import { secureGet, secureRemove } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { clearAll, deleteToken, getTokenSNListWithNickName } from '../../../Services/token';
import { actions, store } from '../../../Store';

/** The phone's stored data about the customer who logged in last. Missing texts are empty. */
export interface Phone {
  username: string;
  password: string;
  /**
   * The key with which the phone computes the login code, so that the customer needn't type one from an SMS. Account
   * holders use the token instead.
   */
  clientKey: string;
  acceptsBiometrics: boolean;
  /** True if the phone has stored this customer's login data. The app then asks the bank to do without a typed code. */
  isKnown: boolean;
  /** True if the bank has just refused this phone and the login has restarted without the stored data. */
  isRefused?: boolean;
}

/** Stands for a phone without stored data about the customer who logs in. */
export const unknownPhone: Phone = {
  username: '',
  password: '',
  clientKey: '',
  acceptsBiometrics: false,
  isKnown: false,
};

/** If `expectedUsername` is set, returns stored data only for that user. */
export async function readPhone(expectedUsername?: string): Promise<Phone> {
  const username = await secureGet('username');
  if (expectedUsername !== undefined && expectedUsername !== username) return unknownPhone;
  const password = await secureGet('password');
  const clientKey = await secureGet('clientKey');
  const acceptsBiometrics = (await secureGet('fingerprintEnabled')) === 'enabled';
  return { username, password, clientKey, acceptsBiometrics, isKnown: !!username && !!password };
}

/** Deletes the stored login data. Needed when another customer logs in or the bank no longer trusts the phone. */
export async function forgetCustomer(): Promise<void> {
  for (const key of ['fingerprintEnabled', 'username', 'password', 'clientKey'] as const) await secureRemove(key);
}

const failureOf = (answer: unknown) => (isSdkError(answer) ? answer : undefined);

/** A backup can restore the tokens of another phone. They don't work on this phone, so all tokens are deleted. */
async function clearForeignTokens(): Promise<boolean> {
  writeLog('ERROR', 'Login: getDeviceTokenList ERROR clearing all tokens');
  const failure = failureOf(await clearAll());
  writeLog('INFO', 'Login: clear tokens', failure?.code);
  if (failure) writeLog('ERROR', 'Login: clearAllTokensError', failure.code);
  return !failure;
}

/** An interrupted activation leaves a token without a name, which can't sign anything. */
async function deleteNameless({ serialNumber }: TokenOnDevice): Promise<void> {
  writeLog('INFO', 'Login: cleanBrokenToken deleting token: token');
  const failure = failureOf(await deleteToken(serialNumber));
  writeLog('INFO', 'Login: cleanBrokenToken delete token result', failure?.code);
}

/** Puts the phone's usable tokens into the store. Resolves to false if the phone doesn't let the app keep tokens. */
export async function readTokens(): Promise<boolean> {
  const answer = await getTokenSNListWithNickName();
  const failure = failureOf(answer);
  writeLog('INFO', 'Login: get tokens from device', failure?.code);
  const tokens = isSdkError(answer) ? [] : answer;
  writeLog('DEBUG', 'Login: cleanBrokenToken tokensList', tokens.length);
  await Promise.all(tokens.filter(({ nickname }) => !nickname).map(deleteNameless));
  store.dispatch(actions.setTokenDev(tokens.filter(({ nickname }) => nickname)));
  return failure?.code !== 'SECURIDLIB_ERR_COPY_PROTECTION' || clearForeignTokens();
}
