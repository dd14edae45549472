import type { PushMessage } from '../../Models/push';
import { isSdkError } from '../../Models/sdk';
import { secureGet } from '../../Services/credentials';
import { calcPassApp } from '../../Services/security';
import { getTokenSNListWithNickName } from '../../Services/token';
import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { createGUID } from '../../Utils/identifiers';

/** Something that the customer has begun elsewhere and approves here. */
export interface Request {
  customerIdentifier: string;
  agreement: string;
  correlationID: string;
  reqID: string;
  type: string;
  /** The phone's signature of the request's data. */
  code: string;
  /** Where an outside app waits for the customer, whatever the answer is. */
  returnTo?: string;
  /** Where a shop does. */
  merchant?: string;
}

export type OperationDrawerType =
  'BIOMETRICS' | 'PASSWORD' | 'INFO' | 'SHOW_OLD_OTP' | 'THANK_YOU_CONFIRMED' | 'THANK_YOU_REJECTED';

/** Everything that the drawer shows, made ready before any of it is seen. */
export interface Shown {
  id: string;
  kind: OperationDrawerType;
  title: string;
  message: string;
  /** A code to copy elsewhere. */
  code?: string;
  request?: Request;
}

/** The phone may hold tokens of several people: the message says whose is meant. */
async function sign(userID: string, payload: string): Promise<string> {
  // What stands before may hold an "@" itself.
  const owners = userID.split('@').slice(1).filter(Boolean);
  if (owners.length === 0) throw new Error('Cannot find "@" on userID');
  const tokens = await getTokenSNListWithNickName();
  if (isSdkError(tokens)) throw tokens;
  const token = tokens.find(({ nickname }) => owners.some((owner) => nickname.endsWith(`@${owner}`)));
  if (!token) throw new Error('Unable to find a token corresponding to the input serialNumber');
  return calcPassApp(token.serialNumber, JSON.parse(payload));
}

/** A finger stands for the password that this phone keeps: it must be that of the customer who is asked. */
async function hasFinger({ customerIdentifier, agreement }: Request): Promise<boolean> {
  if (!userSelectors.getBiometrics(store.getState()) || !(await secureGet('fingerprintEnabled'))) return false;
  const known = await Promise.all([secureGet('customerIdentifier'), secureGet('agreement')]);
  return known[0] === customerIdentifier && known[1] === agreement;
}

/** Without a token the bank takes this in the place of a signature. */
const NO_SIGNATURE = '000000';

const IS_IT_YOU = 'Sei tu che stai cercando di accedere alla tua Area Clienti?';

/** Reads a message, and signs what it asks for. Rejects when the phone can't. */
export async function takeIn({ notificationId: id = createGUID(), extras = {} }: PushMessage): Promise<Shown> {
  const read = (name: string): string => (extras[name] == null ? '' : String(extras[name]));
  const [title, message, payload] = [read('a4stitle'), read('a4scontent'), read('payload')];
  const signed = () => sign(read('userID'), payload);

  if (read('isWebSocket') === 'true') {
    const type = read('type');
    const request: Request = {
      customerIdentifier: read('customerIdentifier'),
      agreement: read('agreement'),
      correlationID: read('correlationID'),
      reqID: read('reqID'),
      type,
      code: read('isRSA') === 'true' ? await signed() : NO_SIGNATURE,
      returnTo: (['APPTOAPP', 'IBANSELECTION'].includes(type) && read('tpp_redirect_url')) || undefined,
      merchant: (type === '3DS' && read('Requestor3DSAppUrl')) || undefined,
    };
    return {
      id,
      kind: (await hasFinger(request)) ? 'BIOMETRICS' : 'PASSWORD',
      title: 'Zynera Zuziv',
      message: type === 'BD' && read('operation') === 'LOGINSCA' ? IS_IT_YOU : message,
      request,
    };
  }
  const code = payload ? await signed() : read('isRSA') === 'false' ? read('OTP') : '';
  return { id, kind: code ? 'SHOW_OLD_OTP' : 'INFO', title, message, code: code || undefined };
}
