import { BankFailure } from '../../../Models/bank';
import type { TokenOnBank } from '../../../Models/customer';
import type { MonitoringTag } from '../../../Models/monitoring';
import { callChannelPlainService, callChannelRaw, callServiceRaw } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { monitor } from '../../../Services/monitoring';
import { store } from '../../../Store';
import { toBase64 } from '../../../Utils/base64';

export interface Credentials {
  username: string;
  password: string;
}

/** What the bank answers to the right password. */
export interface LoginAnswer {
  correlationId?: string;
  customerInfo: { customerIdentifier?: string; agreement?: string; ndg?: string };
  psd2Login: {
    /** Holds an account: the phone's token signs for this customer. */
    isBancario?: boolean;
    /** When the login began, by the bank's clock; a number or its text. */
    timestamp?: number | string;
    enrollmentFlag?: unknown;
    token?: unknown;
    /** Where codes go by SMS. */
    phoneNumber?: string | null;
  };
  /** "sca-success": the bank needs nothing more. "OK": the phone may answer for the customer. */
  messageResponse?: { code?: string } | null;
}

const attempt = monitor('HB_TRASV', 'login');

const deviceRecord = () => store.getState().user.deviceInfo ?? {};

interface CredentialsCheck extends Credentials {
  /** Only where the bank has asked for it. */
  fiscalCode: string;
  /** The phone has logged this customer in before. */
  flagNoOtp: boolean;
}

export async function login({
  username,
  password,
  fiscalCode,
  flagNoOtp,
}: CredentialsCheck): Promise<LoginAnswer | undefined> {
  const answer = await callChannelPlainService<Partial<LoginAnswer>>('POST', 'Credential', {
    body: {
      client: {
        beaconId: null,
        channel: 'APP',
        deviceIdentifier: { rivedoSdkData: JSON.stringify(deviceRecord().deviceInfo ?? {}) },
        devicePrint: null,
        deviceTokenCookie: null,
        deviceTokenFSO: null,
        domElements: null,
        geoLocation: null,
        ipAddress: '127.0.0.1',
        jsEvents: null,
        userAgent: null,
      },
      psd2Login: {
        flagNoOtp,
        idfv: deviceRecord().idfv,
        password: toBase64(new TextEncoder().encode(password).buffer),
        fiscalCode,
        username,
      },
    },
    monitoring: fiscalCode ? attempt.next('unlock', fiscalCode.toUpperCase()) : attempt.first('prepare'),
  });
  if (!answer) return undefined;
  const { customerInfo, psd2Login } = answer.data ?? {};
  if (!customerInfo || !psd2Login) throw new BankFailure('malformed');
  return { ...answer.data, customerInfo, psd2Login };
}

/** The second proof, after the password: what the customer has typed, or what the phone has made by itself. */
export interface Proof {
  by: 'customer' | 'token' | 'knownPhone';
  code: string;
}

/** Every status is an answer here: the caller reads it. */
export function loginOtp({ correlationId = '', customerInfo, psd2Login }: LoginAnswer, { by, code }: Proof) {
  const { isBancario, timestamp, enrollmentFlag, token, phoneNumber } = psd2Login;
  return callChannelRaw('POST', 'CredentialLogin', {
    body: {
      correlationId,
      customerInfo,
      psd2Login: {
        deviceId: deviceRecord().deviceId,
        enrollmentFlag,
        isBancario,
        phoneNumber,
        timestamp,
        token,
        otpMethod: by === 'knownPhone' || !code ? null : 'SMS',
        rsacustomerIdentifier: null,
      },
      security: { onetimepwd: code, pin: null },
    },
    headers: { 'X-OTP': code, 'X-RsaCorrelationId': correlationId },
    monitoring: attempt.next('execute', by === 'token' ? 'otpRSA' : 'otpZyner'),
  });
}

/** What ends a login although the bank has refused nothing. */
export class LoginStopped extends Error {
  constructor(readonly reason: 'passwordExpired' | 'codeExpired' | 'sessionExpired' | 'otherEdition') {
    super(`login stopped: ${reason}`);
  }
}

/** Opens the web session, in which alone the customer's services answer. */
export async function pkmsLogin({ username, password }: Credentials): Promise<void> {
  const { data, respInfo } = await callServiceRaw('PkmsLogin', { 'login-form-type': 'pwd', username, password });
  const { status } = respInfo;
  if (data.includes('<title>PKMS Administration: Expired Password</title>')) {
    writeLog('INFO', 'Login: pkmsLogin cambio psw', status);
    throw new LoginStopped('passwordExpired');
  }
  if (status >= 500) throw new BankFailure('refused', { respInfo });
  writeLog('DEBUG', 'Login: pkmsLogin success', status);
}

/** The phones that sign for the customer, as the bank knows them. Gives nothing when the session has expired. */
export async function tokens(monitoring?: MonitoringTag): Promise<TokenOnBank[] | undefined> {
  const options = { monitoring };
  const answer = await callChannelPlainService<{ deviceInfoList?: TokenOnBank[] | null }>('GET', 'Tokens', options);
  if (!answer) return undefined;
  // No answer is no empty list: the phone would be taken for a new one.
  if (!answer.data) throw new BankFailure('malformed');
  return answer.data.deviceInfoList ?? [];
}
