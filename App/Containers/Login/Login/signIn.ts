import { setAttribute } from '../../../Device/crashReports';
import { BankFailure } from '../../../Models/bank';
import type { ChannelResponse } from '../../../Models/bank';
import type { TokenOnBank } from '../../../Models/customer';
import { secureGet, secureSet } from '../../../Services/credentials';
import { writeLog } from '../../../Services/logging';
import { isCustomerOfEdition } from '../../../Services/products';
import { calcPassApp } from '../../../Services/security';
import { rememberPassword } from '../../../Services/session';
import { getOtp, tokenOf } from '../../../Services/token';
import { trackAction } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { genRanHex } from '../../../Utils/identifiers';
import { login, loginOtp, LoginStopped, pkmsLogin, tokens } from './LoginService';
import type { Credentials, LoginAnswer, Proof } from './LoginService';
import { forgetCustomer, unknownPhone } from './phone';
import type { Phone } from './phone';
import { answerRefusal, explain, isTokenTimeout, logFailure, logged } from './refusals';
import { chooseSecondFactor, isPhoneRefused } from './secondFactor';
import type { Attempt, Next } from './steps';

/**
 * The login is a conversation with the bank: each of these functions takes what the customer has given and tells what
 * they meet next. It rejects with what the bank has against it, which `explain` puts into words.
 */
export async function signIn(phone: Phone, attempt: Attempt): Promise<Next> {
  const { username, password, fiscalCode = '', byBiometrics } = attempt;
  writeLog('INFO', 'Login: Calling credentials with username');
  let answer: LoginAnswer | undefined;
  try {
    answer = await login({ username, password, fiscalCode, flagNoOtp: phone.isKnown });
  } catch (failure) {
    return answerRefusal(attempt, failure);
  }
  if (!answer) throw new LoginStopped('sessionExpired');
  const verdict = answer.messageResponse?.code;
  const { isBancario } = answer.psd2Login;
  writeLog('DEBUG', 'Login: Credentials response', verdict);
  writeLog('INFO', 'Login: isEnrolled', phone.isKnown);
  recordCustomer(answer);
  // Now the record names whose login it is.
  writeLog('FRAUD', `operation: login, method: ${byBiometrics ? 'biometrics' : 'password'}`);

  const isPhoneKnown = isBancario ? await isTokenRegistered(attempt) : phone.isKnown;
  switch (chooseSecondFactor({ verdict, isBancario, isPhoneKnown })) {
    case 'none':
      return enter(attempt);
    case 'enrolment':
      return enter({ ...attempt, phoneNumber: answer.psd2Login.phoneNumber }, { enrolment: true });
    case 'sms':
      return { step: { ask: 'code', attempt, answer } };
    case 'phone':
      return prove(phone, attempt, answer, await (isBancario ? signature(attempt, answer) : phoneCode(phone, answer)));
  }
}

function recordCustomer({ customerInfo, psd2Login }: LoginAnswer): void {
  const { customerIdentifier = '', agreement = '', ndg = '' } = customerInfo;
  store.dispatch(actions.setLoginParams({ isBancario: !!psd2Login.isBancario, customerIdentifier, agreement, ndg }));
  if (customerIdentifier && agreement) setAttribute('user', customerIdentifier + agreement);
}

/** This phone's token for the customer who logs in. */
const ownToken = () => {
  const { user } = store.getState();
  return tokenOf(user.tokenDev, user);
};

async function isTokenRegistered(credentials: Credentials): Promise<boolean> {
  const registered = await registeredTokens(credentials);
  const nickname = ownToken()?.nickname;
  const tokenFound = !!nickname && registered.some(({ rsaInfo }) => rsaInfo?.aliasDevice === nickname);
  writeLog('INFO', 'Enrolled params', { tokenFound });
  return tokenFound;
}

/** The bank tells them in the web session only, which therefore opens here and once more at the end. */
async function registeredTokens(credentials: Credentials): Promise<TokenOnBank[]> {
  try {
    await pkmsLogin(credentials);
    const registered = await tokens();
    if (!registered) throw new LoginStopped('sessionExpired');
    return registered;
  } catch (failure) {
    logFailure('Login: First pkmsLogin and tokens', failure);
    if (failure instanceof LoginStopped || isTokenTimeout(failure)) throw failure;
    // The enrolment asks once more before it changes anything.
    return [];
  }
}

async function signature({ username }: Attempt, { psd2Login }: LoginAnswer): Promise<Proof> {
  writeLog('DEBUG', 'Login: Token Corrente, inizio creazione otp');
  // The bank compares with what it has said itself: the time stays a text where it came as one.
  const signed = calcPassApp(ownToken()?.serialNumber ?? '', { a: username, b: psd2Login.timestamp });
  const code = await signed.catch(() => '');
  writeLog('DEBUG', 'Login: Otp Generato');
  return { by: 'token', code };
}

/** Good for half a minute, from the time that the bank has named. */
async function phoneCode({ username, clientKey }: Phone, { psd2Login }: LoginAnswer): Promise<Proof> {
  const from = Number(psd2Login.timestamp);
  const code = await getOtp([username, from, from + 30_000, 'login'].join(';'), clientKey || genRanHex(32));
  return { by: 'knownPhone', code };
}

type ProofAnswer = ChannelResponse<{ psd2Login?: { clientKey?: string | null } | null }>;

/** Hands over the second proof, after the password. */
export async function prove(phone: Phone, attempt: Attempt, answer: LoginAnswer, proof: Proof): Promise<Next> {
  const reply = await loginOtp(answer, proof).catch(logged('Login: OTP Login ERROR'));
  writeLog('DEBUG', 'Login: Login OTP response', reply.respInfo.status);
  const { data, errors } = reply.json<ProofAnswer>();
  if (data) {
    const clientKey = data.psd2Login?.clientKey || undefined;
    // The bank may take the old key no more, even if the rest of this login fails.
    if (phone.username) await secureSet('clientKey', clientKey);
    return enter({ ...attempt, clientKey });
  }
  writeLog('ERROR', 'Login: Login OTP error, no data', errors);
  const refusal = new BankFailure('refused', { errors, respInfo: reply.respInfo });
  const typed = proof.by === 'customer';
  if (typed && refusal.code === 'CH001') throw new LoginStopped('codeExpired');
  // Once: a phone that is refused again would go round in circles.
  if (!isPhoneRefused(refusal.code) || (phone.isRefused && !typed)) throw refusal;
  if (phone.username) await forgetCustomer();
  return signIn({ ...unknownPhone, isRefused: true }, { ...attempt, byBiometrics: false });
}

interface Entry extends Credentials {
  /** Makes the next login's code. */
  clientKey?: string;
  /** Where the bank sends its codes. */
  phoneNumber?: string | null;
}

/** From now on the phone is this customer's. Whoever had it before is forgotten now, and not for a mistyped name. */
async function rememberCustomer({ username, password, clientKey }: Entry): Promise<void> {
  if ((await secureGet('username')) !== username) {
    await forgetCustomer();
    // Only the customer before comes back to where the session has ended.
    store.dispatch(actions.setHomeTabSelectedIndex(0));
  }
  const { customerIdentifier, agreement } = store.getState().user;
  await secureSet('username', username);
  await secureSet('password', password);
  await secureSet('clientKey', clientKey);
  await secureSet('customerIdentifier', customerIdentifier);
  await secureSet('agreement', agreement);
}

/** Opens the web session and leads inside. */
async function enter(entry: Entry, { enrolment = false } = {}): Promise<Next> {
  const { username, password } = entry;
  try {
    await pkmsLogin({ username, password });
  } catch (failure) {
    logFailure('Login: PkmsLogin', failure);
    // A code that was typed is used up: only the password leads on.
    return { ...explain(failure), step: { ask: 'credentials' } };
  }
  // A new token may take the place of another phone's: nobody gives that up to read that there is nothing here for them.
  if (enrolment && !(await isCustomerOfEdition())) return explain(new LoginStopped('otherEdition'));
  await rememberCustomer(entry);
  rememberPassword(password);
  store.dispatch(actions.setUsername(username));
  if (enrolment) return { open: 'RivedoTokenIntro', phoneNumber: entry.phoneNumber };
  const { biometrics } = store.getState().user;
  const cachedFingerprintEnabled = await secureGet('fingerprintEnabled');
  const successfulBiodata = biometrics !== null;
  writeLog('INFO', 'Login: enable biometrics result', { cachedFingerprintEnabled, successfulBiodata });
  trackAction('homebanking.login', {}, 'login');
  const offersBiometrics = successfulBiodata && cachedFingerprintEnabled !== 'enabled';
  // Whom the home is going to send away sets up nothing before.
  return { open: offersBiometrics && (await isCustomerOfEdition()) ? 'Biometrics' : 'Auth' };
}
