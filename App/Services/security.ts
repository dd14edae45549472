import { authenticate } from '../Device/biometrics';
import { isSdkError } from '../Models/sdk';
import { secureGet } from './credentials';
import { isOutdatedPassword } from './session';
import { generateSignature } from './token';

export interface Confirmation {
  /** Typed, or the one kept since the last login. */
  password: string;
  biometrics?: true;
}

/**
 * Lets the customer confirm with finger or face, which stand for the password that the phone keeps. Gives nothing when
 * they have to type it: they were not recognised, or the bank will see the password and it is no longer theirs.
 */
export async function confirmByBiometrics({ sendsPassword }: { sendsPassword: boolean }) {
  if (!(await authenticate('Conferma operazione'))) return undefined;
  const password = await secureGet('password');
  if (sendsPassword && isOutdatedPassword(password)) return undefined;
  return { password, biometrics: true } satisfies Confirmation;
}

/** What confirms an execute call: a typed code or the signature of the phone's token, for some the password too. */
export interface SecurityParam {
  pin: string | null;
  onetimepwd: string;
}

export const generateExecuteData = (onetimepwd = '', pin: string | null = null): SecurityParam => ({ pin, onetimepwd });

/** Signs an operation's key data, whose order counts. Rejects without a signature: nothing may be executed then. */
export async function calcPassApp(tokenSerial: string, payload: object): Promise<string> {
  const answer = await generateSignature(tokenSerial, JSON.stringify(payload));
  if (isSdkError(answer)) throw answer;
  if (!answer.signature) throw new Error('The token gave no signature');
  return answer.signature;
}
