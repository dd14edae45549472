import { isSdkError } from '../../../Models/sdk';
import { writeLog } from '../../../Services/logging';
import { clearAll, importTokenFromXML, renameToken } from '../../../Services/token';
import type { SoftTokenErrorCode } from '../../../Services/token';

export interface TokenFile {
  xml: string;
  /** The SMS code that the customer has typed. It decrypts the token file. */
  code: string;
  /** The bank's name for the token. At the next login the app looks for this name in the bank's list of tokens. */
  nickname: string;
}

/** Errors that may disappear once all tokens are deleted from the phone. */
const helpedByReset: (SoftTokenErrorCode | undefined)[] = [
  'SECURIDLIB_ERR_COPY_PROTECTION',
  'SECURIDLIB_ERR_DUPLICATE_TOKEN',
  'SECURIDLIB_ERR_FAILURE',
];

/** Saves the token on this phone, or rejects. Resolves to `locked` if the phone doesn't let the app keep tokens. */
export async function installToken({ xml, code, nickname }: TokenFile): Promise<'installed' | 'locked'> {
  let serialNumber = await importTokenFromXML(xml, code);
  if (isSdkError(serialNumber) && helpedByReset.includes(serialNumber.code)) {
    const reset = await clearAll();
    writeLog('WARNING', 'EnrollmentPage: clearTokenResult', isSdkError(reset) ? reset.code : undefined);
    if (isSdkError(reset) && reset.code === 'SECURIDLIB_ERR_FAILURE') {
      writeLog('ERROR', 'EnrollmentPage: clearToken ERROR');
      return 'locked';
    }
    serialNumber = await importTokenFromXML(xml, code);
  }
  writeLog('WARNING', 'EnrollmentPage: TokenImport RESULT', isSdkError(serialNumber) ? serialNumber.code : undefined);
  if (isSdkError(serialNumber)) throw serialNumber;
  const renamed = await renameToken(nickname, serialNumber);
  writeLog('WARNING', 'EnrollmentPage: renameTokenResult', isSdkError(renamed) ? renamed.code : undefined);
  if (isSdkError(renamed)) throw renamed;
  return 'installed';
}
