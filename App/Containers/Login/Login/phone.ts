import type { TokenOnDevice } from '../../../Models/customer';
import { isSdkError } from '../../../Models/sdk';
import { secureGet, secureRemove } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { clearAll, deleteToken, getTokenSNListWithNickName } from '../../../Services/token';
import { actions, store } from '../../../Store';

/** What the phone remembers of the customer who logged in last. Empty texts where it remembers nothing. */
export interface Phone {
  username: string;
  password: string;
  /** Makes the login's codes. */
  clientKey: string;
  acceptsBiometrics: boolean;
  /** The bank may be asked to let this customer in without a typed code. */
  isKnown: boolean;
  /** The bank has just turned down what this phone answered with. */
  isRefused?: boolean;
}

/** Nobody is known to it yet, or somebody else. */
export const unknownPhone: Phone = {
  username: '',
  password: '',
  clientKey: '',
  acceptsBiometrics: false,
  isKnown: false,
};

/** With a user name: only what the phone remembers of that customer. */
export async function readPhone(wanted?: string): Promise<Phone> {
  const username = await secureGet('username');
  if (wanted !== undefined && wanted !== username) return unknownPhone;
  const password = await secureGet('password');
  const clientKey = await secureGet('clientKey');
  const acceptsBiometrics = (await secureGet('fingerprintEnabled')) === 'enabled';
  return { username, password, clientKey, acceptsBiometrics, isKnown: !!username && !!password };
}

/** Someone else is in, or the bank trusts the phone no more: whatever it remembers goes. */
export async function forgetCustomer(): Promise<void> {
  for (const key of ['fingerprintEnabled', 'username', 'password', 'clientKey'] as const) await secureRemove(key);
}

const failureOf = (answer: unknown) => (isSdkError(answer) ? answer : undefined);

/** A backup brought the tokens of another phone: here they open nothing. */
async function clearForeignTokens(): Promise<boolean> {
  writeLog('ERROR', 'Login: getDeviceTokenList ERROR clearing all tokens');
  const failure = failureOf(await clearAll());
  writeLog('INFO', 'Login: clear tokens', failure?.code);
  if (failure) writeLog('ERROR', 'Login: clearAllTokensError', failure.code);
  return !failure;
}

/** An activation that broke off leaves a token without a name, which nobody can sign with. */
async function deleteNameless({ serialNumber }: TokenOnDevice): Promise<void> {
  writeLog('INFO', 'Login: cleanBrokenToken deleting token: token');
  const failure = failureOf(await deleteToken(serialNumber));
  writeLog('INFO', 'Login: cleanBrokenToken delete token result', failure?.code);
}

/** Puts the phone's tokens into the store, those that work. Says whether the phone lets the app keep any. */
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
