import * as softToken from '../Device/softToken';
import { SdkErrorResult } from '../Models/sdk';
import { makeDeviceCode } from '../Utils/softToken';

export { tokenOf } from '../Utils/tokenOwner';

/** The names of the token library's error codes, which start at 50. */
const ERROR_CODES = [
  'SECURIDLIB_ERR_FAILURE',
  'SECURIDLIB_ERR_PARAMETER',
  'SECURIDLIB_ERR_PARAMETER_CTF',
  'SECURIDLIB_ERR_PARAMETER_SN',
  'SECURIDLIB_ERR_PARAMETER_URL',
  'SECURIDLIB_ERR_PARAMETER_AUTHCODE',
  'SECURIDLIB_ERR_PARAMETER_DELEGATE',
  'SECURIDLIB_ERR_PARAMETER_OTP',
  'SECURIDLIB_ERR_PARAMETER_SECS',
  'SECURIDLIB_ERR_PARAMETER_PIN',
  'SECURIDLIB_ERR_PARAMETER_NICKNAME',
  'SECURIDLIB_ERR_CTF_PARSE',
  'SECURIDLIB_ERR_CTF_PASSWORD',
  'SECURIDLIB_ERR_CTF_DEVICEID',
  'SECURIDLIB_ERR_CTKIP_WIRELESS_SERVICE',
  'SECURIDLIB_ERR_CTKIP_NETWORK',
  'SECURIDLIB_ERR_CTKIP_SSL_CERTIFICATE',
  'SECURIDLIB_ERR_CTKIP_EXCEPTION',
  'SECURIDLIB_ERR_CTKIP_INVALID_AUTHCODE',
  'SECURIDLIB_ERR_CTKIP_PACKET_PROCESSING',
  'SECURIDLIB_ERR_CTKIP_DEVICEID',
  'SECURIDLIB_ERR_NO_TOKEN',
  'SECURIDLIB_ERR_TOKEN_EXPIRED',
  'SECURIDLIB_ERR_COPY_PROTECTION',
  'SECURIDLIB_ERR_PERSISTENCE',
  'SECURIDLIB_ERR_DUPLICATE_TOKEN',
  'SECURIDLIB_ERR_MAX_TOKEN_LIMIT',
  'SECURIDLIB_ERR_FILE_PARSE',
  'SECURIDLIB_ERR_FILE_PASSWORD',
  'SECURIDLIB_ERR_FILE_DEVICEID',
  'SECURIDLIB_ERR_PARAMETER_FILE',
  'SECURIDLIB_ERR_DATA_PROTECTION',
  'SECURIDLIB_ERR_TDP_XSD_VALIDATION',
  'SECURIDLIB_ERR_TDP_XML_PARSE',
  'SECURIDLIB_ERR_TDP_DATA_MISSING',
  'SECURIDLIB_ERR_TDP_INTEGRITY',
  'SECURIDLIB_ERR_TDP_CRYPTO',
  'SECURIDLIB_ERR_TDP_INVALID_OPERATION',
  'SECURIDLIB_ERR_PARAMETER_TRANSACTION_DATA',
  'SECURIDLIB_ERR_PARAMETER_SIG',
  'SECURIDLIB_ERR_PARAMETER_TDP',
  'SECURIDLIB_ERR_MAX_SIGNATURE_LIMIT',
  'SECURIDLIB_ERR_PREVIOUS_SIGNATURE',
  'SECURIDLIB_ERR_SIGNATURE_INVALID_OPERATION',
  'SECURIDLIB_ERR_MAX_TRANSACTION_DATA_LIMIT',
  'SECURIDLIB_ERR_CTF_EXPIRED',
  'SECURIDLIB_ERR_DEVICE_COMPLIANCE',
  'SECURIDLIB_ERR_TOKEN_DISABLED',
] as const;

export type SoftTokenErrorCode = (typeof ERROR_CODES)[number];
type SoftTokenError = SdkErrorResult<SoftTokenErrorCode>;

const toResult = (error: unknown): SoftTokenError => {
  const { code, message } = error as { code?: unknown; message?: string };
  return new SdkErrorResult(typeof code === 'number' ? ERROR_CODES[code - 50] : undefined, message);
};

/** The functions below never reject. They resolve with the result or with the token library's error. */
const answer = <T>(work: Promise<T>): Promise<T | SoftTokenError> => work.catch(toResult);

/** Imports a token file. `code` is its password, typed by the customer. Resolves with the token's serial number. */
export const importTokenFromXML = (xml: string, code: string) => answer(softToken.importToken(xml, code));

export const renameToken = (nickname: string, serialNumber: string) =>
  answer(softToken.renameToken(serialNumber, nickname));

export const deleteToken = (serialNumber: string) => answer(softToken.deleteToken(serialNumber));

/** Lists the phone's tokens. The error SECURIDLIB_ERR_NO_TOKEN only means that there is none yet. */
export const getTokenSNListWithNickName = () => answer(softToken.listTokens());

export const getDeviceID = () => answer(softToken.getDeviceId());

/** Signs an operation's key data, given as JSON text. */
export const generateSignature = (serialNumber: string, data: string) =>
  answer(softToken.sign(serialNumber, data).then((signature) => ({ signature })));

export const clearAll = () => answer(softToken.reset());

/** Makes the login code of a registered phone. `message` is "user;from;until;purpose", `key` the stored client key. */
export const getOtp = async (message: string, key: string): Promise<string> => makeDeviceCode(key, message);
