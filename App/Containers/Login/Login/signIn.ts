import { setAttribute } from '../../../Device/crashReports';
import { BankFailure, isBankFailure } from '../../../Models/bank';
import type { ChannelResponse } from '../../../Models/bank';
import type { TokenOnBank } from '../../../Models/customer';
import { secureGet, secureSet } from '../../../Services/credentials';
import { DEFAULT_MESSAGE, ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { writeLog } from '../../../Services/logging';
import { calcPassApp } from '../../../Services/security';
import { rememberPassword } from '../../../Services/session';
import { getOtp, tokenOf } from '../../../Services/token';
import { trackAction } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { genRanHex } from '../../../Utils/identifiers';
import { settings } from '../../../Utils/settings';
import { login, loginOtp, LoginStopped, pkmsLogin, tokens } from './LoginService';
import type { Credentials, LoginAnswer, Proof } from './LoginService';
import { forgetCustomer } from './phone';
import type { Phone } from './phone';
import { chooseSecondFactor, isPhoneRefused } from './secondFactor';

interface Attempt extends Credentials {
  fiscalCode?: string;
  /** The customer has shown face or finger, and the phone has filled in the rest. */
  byBiometrics?: boolean;
}

/** What the screen asks of the customer, with what they have given so far. */
export type Step =
  | { ask: 'credentials' }
  /** It is on its way to them by SMS. */
  | { ask: 'code'; attempt: Attempt; answer: LoginAnswer }
  /** After too many wrong passwords. */
  | { ask: 'fiscalCode'; attempt: Attempt };

export type StepOf<Ask extends Step['ask']> = Extract<Step, { ask: Ask }>;

/** What the customer meets next. */
export interface Next {
  /** Something went wrong. */
  say?: string;
  step?: Step;
  open?: 'RivedoTokenIntro' | 'Biometrics' | 'Auth';
  /** What is open at the bank has to be closed before the customer tries again. */
  closeSession?: boolean;
}

const errorOf = (failure: unknown) => (isBankFailure(failure) ? failure.errors[0] : undefined);

/** The bank has answered, but what stands behind it hasn't. */
const isTimeout = (failure: unknown) => errorOf(failure)?.errorDescription?.includes('Read timed out') ?? false;

const isTokenTimeout = (failure: unknown) => errorOf(failure)?.errorCode === '555030' && isTimeout(failure);

const logged =
  (message: string) =>
  (failure: unknown): never => {
    writeLog('ERROR', message, failure);
    throw failure;
  };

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
    if (errorOf(failure)?.errorCode?.includes('FCF001')) return { step: { ask: 'fiscalCode', attempt } };
    return logged(`Login: Credentials ${isTimeout(failure) ? 'TIMEOUT' : 'ERROR'}`)(failure);
  }
  if (!answer) throw new LoginStopped('sessionExpired');
  const verdict = answer.messageResponse?.code;
  const { isBancario } = answer.psd2Login;
  writeLog('DEBUG', 'Login: Credentials response', verdict);
  writeLog('INFO', 'Login: isEnrolled', phone.isKnown);
  writeLog('FRAUD', `operation: login, method: ${byBiometrics ? 'biometrics' : 'password'}`);
  await rememberCustomer(answer);

  const isPhoneKnown = isBancario ? await isTokenRegistered(attempt) : phone.isKnown;
  switch (chooseSecondFactor({ verdict, isBancario, isPhoneKnown })) {
    case 'none':
      return enter(attempt);
    case 'enrolment':
      return enter(attempt, { enrolment: true });
    case 'sms':
      return { step: { ask: 'code', attempt, answer } };
    case 'phone':
      return prove(phone, attempt, answer, await (isBancario ? signature(attempt, answer) : phoneCode(phone, answer)));
  }
}

async function rememberCustomer({ customerInfo, psd2Login }: LoginAnswer): Promise<void> {
  const { customerIdentifier = '', agreement = '', ndg = '' } = customerInfo;
  store.dispatch(actions.setLoginParams({ isBancario: !!psd2Login.isBancario, customerIdentifier, agreement, ndg }));
  await secureSet('customerIdentifier', customerInfo.customerIdentifier);
  await secureSet('agreement', customerInfo.agreement);
  if (customerIdentifier && agreement) setAttribute('user', customerIdentifier + agreement);
}

/** This phone's token for the customer who logs in. */
const ownToken = () => {
  const { user } = store.getState();
  return tokenOf(user.tokenDev, user);
};

async function isTokenRegistered(credentials: Credentials): Promise<boolean> {
  const nickname = ownToken()?.nickname;
  const registered = await registeredTokens(credentials);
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
    writeLog('ERROR', 'Login: First pkmsLogin and tokens', failure);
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
    const clientKey = data.psd2Login?.clientKey;
    if (clientKey) await secureSet('clientKey', clientKey);
    return enter(attempt);
  }
  writeLog('ERROR', 'Login: Login OTP error, no data', errors);
  const refusal = new BankFailure('refused', { errors, respInfo: reply.respInfo });
  const typed = proof.by === 'customer';
  if (typed && refusal.code === 'CH001') throw new LoginStopped('codeExpired');
  // Once: a phone that is refused again would go round in circles.
  if (!isPhoneRefused(refusal.code) || (phone.isRefused && !typed)) throw refusal;
  return signIn({ ...(await forgetCustomer()), isRefused: true }, { ...attempt, byBiometrics: false });
}

/** Opens the web session and leads inside. */
async function enter({ username, password }: Credentials, { enrolment = false } = {}): Promise<Next> {
  await pkmsLogin({ username, password }).catch(logged('Login: PkmsLogin'));
  await secureSet('username', username);
  await secureSet('password', password);
  rememberPassword(password);
  store.dispatch(actions.setUsername(username));
  if (enrolment) return { open: 'RivedoTokenIntro' };
  const { biometrics } = store.getState().user;
  const isAccepted = (await secureGet('fingerprintEnabled')) === 'enabled';
  writeLog('INFO', 'Login: enable biometrics result', { isAccepted, successfulBiodata: biometrics !== null });
  trackAction('homebanking.login', {}, 'login');
  return { open: biometrics === null || isAccepted ? 'Auth' : 'Biometrics' };
}

const stops: Record<LoginStopped['reason'], Next> = {
  passwordExpired: {
    say: `Recati sul sito ${settings.publicWebSite} ed effettua il cambio password`,
    step: { ask: 'credentials' },
    closeSession: true,
  },
  sessionExpired: { say: DEFAULT_MESSAGE, step: { ask: 'credentials' }, closeSession: true },
  codeExpired: {
    say: 'Il codice inserito è scaduto. Devi effettuare nuovamente il login.',
    step: { ask: 'credentials' },
  },
};

export function explain(failure: unknown): Next {
  if (failure instanceof LoginStopped) return stops[failure.reason];
  if (isTokenTimeout(failure)) return { say: 'Si è verificato un errore temporaneo, riprova tra poco' };
  return { say: getErrorMessageFromCMS(failure, ErrorCMSType.LOGIN) };
}
