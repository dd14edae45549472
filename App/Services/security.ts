import { isSdkError } from '../Models/sdk';
import { generateSignature } from './token';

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
