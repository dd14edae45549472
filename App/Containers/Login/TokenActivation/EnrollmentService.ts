import { BankFailure } from '../../../Models/bank';
import type { TokenOnBank } from '../../../Models/customer';
import { getDeviceIdentity } from '../../../Services/deviceInfo';
import { callChannelPlainService } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { monitor } from '../../../Services/monitoring';
import { store } from '../../../Store';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { isZyneraApp } from '../../../Utils/settings';
import { tokens } from '../Login/LoginService';
import type { TokenFile } from './installToken';

const enrolment = monitor('HB_TRASV', 'enrollment');

export interface NewToken {
  /** The customer's name for this phone. */
  name: string;
  /** An older token that the new one replaces. */
  replaced?: TokenOnBank;
}

/** The bank identifies a token by its name together with the customer's number. */
const aliasOf = (name: string) => {
  const { customerIdentifier, agreement } = store.getState().user;
  return `${name.trimEnd()}@${customerIdentifier}${agreement}`;
};

async function tokenRequest({ name, replaced }: NewToken, rsaSerialNumber?: string | null, code?: string) {
  const device = store.getState().user.deviceInfo ?? {};
  const { appVersion, deviceInfo: collected = {}, physicalDeviceIdentifier, idfv } = device;
  writeLog('WARNING', 'EnrollmentPageService: deviceInfo ', { appVersion, DeviceModel: collected.DeviceModel });
  return {
    client: { ...getDeviceRequestData(device).client, ipAddress: null },
    action: code ? 'EXECUTE' : 'PREPARE',
    authData: code ?? null,
    deviceInfo: {
      deviceIdentifier: replaced?.deviceIdentifier ?? null,
      physicalDeviceIdentifier,
      rsaInfo: {
        rsaSerialNumber: rsaSerialNumber ?? null,
        deviceos: collected.DeviceSystemName,
        deviceId: (await getDeviceIdentity()).deviceId,
        aliasDevice: aliasOf(name),
        rivedoSdkData: JSON.stringify(collected),
        rivedoToken: null,
        status: null,
      },
      pushEngineID: idfv,
      pushAck: null,
      mainDevice: isZyneraApp(),
    },
  };
}

interface TokenAnswer {
  deviceInfo?: {
    rsaInfo?: { rsaSerialNumber?: string | null; aliasDevice?: string | null; rivedoToken?: string | null } | null;
  } | null;
}

export interface ResendOutcome {
  esito?: string | null;
  codeceEsito?: string | null;
}

/**
 * Announces a new token and resolves to its serial number. The bank then sends a code by SMS. Resolves to undefined if
 * the session has expired.
 */
export async function prepareToken(token: NewToken): Promise<string | undefined> {
  const answer = await callChannelPlainService<TokenAnswer>('POST', 'Tokens', {
    body: await tokenRequest(token, token.replaced?.rsaInfo?.rsaSerialNumber),
    monitoring: token.replaced
      ? enrolment.first('replace_token', 'replace-token-name')
      : enrolment.first('insert_token_name', 'insert-token-name'),
  });
  writeLog('DEBUG', 'EnrollmentPage: addRivedoTokenService response', answer);
  if (!answer) return undefined;
  const serialNumber = answer.data?.deviceInfo?.rsaInfo?.rsaSerialNumber;
  if (!serialNumber) throw new BankFailure('malformed');
  return serialNumber;
}

export async function findToken(serialNumber: string): Promise<TokenOnBank | undefined> {
  const registered = await tokens(enrolment.first('get_tokens', 'get-tokens'));
  return registered?.find(({ rsaInfo }) => rsaInfo?.rsaSerialNumber === serialNumber);
}

/** Activates the announced token and returns its file, which is encrypted with the code. */
export async function activateToken(
  token: NewToken,
  serialNumber: string,
  code: string,
): Promise<TokenFile | undefined> {
  const answer = await callChannelPlainService<TokenAnswer>('POST', 'Tokens', {
    pathParts: ['000000'],
    body: await tokenRequest(token, serialNumber, code),
    headers: { 'X-OTP': code },
    monitoring: enrolment.first('confirm_otp', 'confirm-OTP'),
  });
  if (!answer) return undefined;
  const { rivedoToken: xml, aliasDevice: nickname } = answer.data?.deviceInfo?.rsaInfo ?? {};
  if (!xml || !nickname) throw new BankFailure('malformed');
  writeLog('DEBUG', 'EnrollmentPage: tokens/000000 RESULT');
  writeLog('FRAUD', 'operation: creazione token, method: otp sms');
  return { xml, nickname, code };
}

/** Sends another SMS code for a token that has been announced but not activated. */
export async function resendCode(serialNumber: string): Promise<ResendOutcome | undefined> {
  const { ndg, customerIdentifier, agreement } = store.getState().user;
  const body = {
    customer: { ndg, customerIdentifier, agreement },
    client: { ipAddress: '127.0.0.1', userAgent: null, channel: 'APP' },
    serialNumber,
    deviceId: (await getDeviceIdentity()).deviceId,
  };
  const answer = await callChannelPlainService<{ esitoResponse?: ResendOutcome }>('POST', 'ResendTokens', { body });
  writeLog('DEBUG', 'EnrollmentPageScreen : resendTokens RESPONSE', answer);
  return answer?.data?.esitoResponse;
}
