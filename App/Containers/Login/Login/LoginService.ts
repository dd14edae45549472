import { BankFailure } from '../../../Models/bank';
import type { TokenOnBank } from '../../../Models/customer';
import type { MonitoringTag } from '../../../Models/monitoring';
import { callChannelPlainService, callChannelRaw, callServiceRaw } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { monitor } from '../../../Services/monitoring';
import { endOfSession } from '../../../Services/thisSession';
import { store } from '../../../Store';
import { toBase64 } from '../../../Utils/base64';

export interface Credentials {
  username: string;
  password: string;
}

/** The bank's answer to a correct user name and password. */
export interface LoginAnswer {
  correlationId?: string;
  customerInfo: { customerIdentifier?: string; agreement?: string; ndg?: string };
  psd2Login: {
    /** True for customers with a bank account, who confirm with the phone's token. */
    isBancario?: boolean;
    /** When the login began, by the bank's clock, in ms: a number or its text. */
    timestamp?: number | string;
    enrollmentFlag?: unknown;
    token?: unknown;
    /** The phone number to which the bank sends SMS codes. */
    phoneNumber?: string | null;
  };
  /**
   * "sca-success": no second factor is needed. "OK": a phone that the bank knows computes the code itself. Any other
   * code: the customer types the code from an SMS.
   */
  messageResponse?: { code?: string } | null;
}

const attempt = monitor('HB_TRASV', 'login');

const deviceRecord = () => store.getState().user.deviceInfo ?? {};

interface CredentialsCheck extends Credentials {
  /** Empty unless the bank has asked for the fiscal code. */
  fiscalCode: string;
  /** True if the phone has stored this customer's login data: asks the bank to do without a typed code. */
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

/** The second factor: a code that the customer has typed, or one that the phone has computed. */
export interface Proof {
  by: 'customer' | 'token' | 'knownPhone';
  code: string;
}

/** Sends the second factor. Resolves for every HTTP status, so the caller has to check the answer for errors. */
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

/** Ends a login for one of these reasons. `explain` has the message for each. */
export class LoginStopped extends Error {
  constructor(readonly reason: 'passwordExpired' | 'codeExpired' | 'sessionExpired' | 'otherEdition') {
    super(`login stopped: ${reason}`);
  }
}

/** Opens the web session. Without it the bank refuses requests for the customer's data. */
export async function pkmsLogin({ username, password }: Credentials): Promise<void> {
  const fields = { 'login-form-type': 'pwd', username, password };
  const { data, respInfo } = await callServiceRaw('PkmsLogin', fields, { signal: endOfSession() });
  const { status } = respInfo;
  if (data.includes('<title>PKMS Administration: Expired Password</title>')) {
    writeLog('INFO', 'Login: pkmsLogin cambio psw', status);
    throw new LoginStopped('passwordExpired');
  }
  if (status >= 500) throw new BankFailure('refused', { respInfo });
  writeLog('DEBUG', 'Login: pkmsLogin success', status);
}

/**
 * The phones that the bank has registered as the customer's tokens. Resolves to undefined if the session has expired.
 */
export async function tokens(monitoring?: MonitoringTag): Promise<TokenOnBank[] | undefined> {
  const options = { monitoring };
  const answer = await callChannelPlainService<{ deviceInfoList?: TokenOnBank[] | null }>('GET', 'Tokens', options);
  if (!answer) return undefined;
  // Don't treat missing data as an empty list: the app would take this phone for a new one.
  if (!answer.data) throw new BankFailure('malformed');
  return answer.data.deviceInfoList ?? [];
}
