import { createBank } from '../Sandbox/bank';
import type { Bank, Fault } from '../Sandbox/bank';
import type { Customer } from '../Sandbox/customer';
import { isBancario } from '../Sandbox/customer';
import { callChannelPlainService, callService } from '../App/Services/Http';
import { productLights } from '../App/Services/products';
import { rememberPassword } from '../App/Services/session';
import {
  clearAll,
  getDeviceID,
  getTokenSNListWithNickName,
  importTokenFromXML,
  renameToken,
} from '../App/Services/token';
import { actions, store } from '../App/Store';
import type { MainRegistry, Persona, UserInfo } from '../App/Models/customer';
import { writeTokenFile } from '../App/Utils/tokenFile';
import { setClock } from './clock';
import workingDay from './workingDay';

let cookie = '';

const readHeaders = (headers: HeadersInit = {}) =>
  Object.fromEntries(Array.from(new Headers(headers).entries(), ([name, value]) => [name.toLowerCase(), value]));

/** Encodes an upload as browsers send it: the body as one text, and the header with the boundary between its parts. */
async function encodeUpload(form: FormData): Promise<{ body: string; headers: Record<string, string> }> {
  const packed = new Response(form);
  const body = Buffer.from(await packed.arrayBuffer()).toString('latin1');
  return { body, headers: { 'content-type': packed.headers.get('content-type') ?? '' } };
}

const fetchFrom =
  (bank: Bank) =>
  async (url: RequestInfo | URL, { method = 'GET', headers, body, signal }: RequestInit = {}): Promise<Response> => {
    const { pathname, search } = new URL(String(url));
    const aborted = new Promise<never>((_, reject) =>
      signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
    );
    const upload = body instanceof FormData ? await encodeUpload(body) : undefined;
    const asked = bank.handle({
      method,
      url: pathname + search,
      headers: { ...readHeaders(headers), ...upload?.headers, cookie },
      body: typeof body === 'string' ? body : upload?.body,
    });
    const answer = await Promise.race([asked, aborted]);
    if (answer.status === 0) throw new TypeError('Network request failed');
    const set = answer.headers['set-cookie']?.split(';')[0];
    // If two cookies have the same name, the bank uses the last one.
    if (set) cookie += `; ${set}`;
    // `Response` allows no body for some statuses, not even an empty text.
    return new Response((answer.body || null) as BodyInit | null, { status: answer.status, headers: answer.headers });
  };

/**
 * Replaces the network with a bank for this test file. The bank is reset before each test, and each test starts at the
 * same `time`, for the bank and for the app: much that they show depends on the day.
 *
 *     const bank = startBank();
 *     beforeEach(() => logIn(bank, 'giulia.conti'));
 */
export function startBank(time = workingDay): Bank {
  setClock(time);
  const bank = createBank({ clock: { now: () => Date.now() } });
  const network = globalThis.fetch;
  beforeEach(() => {
    setClock(time);
    bank.reset();
    cookie = '';
    globalThis.fetch = fetchFrom(bank) as typeof fetch;
  });
  afterAll(() => {
    globalThis.fetch = network;
  });
  return bank;
}

export const lastCode = (bank: Bank): string => bank.outbox.find(({ code }) => code)?.code ?? '';

/**
 * Delays the bank's answers for a path until the test calls the returned function, which resolves after the app has
 * received them. A fixed delay would be too short on a busy computer, or waste time on others.
 */
export function delayAnswers(bank: Bank, path: string, times?: number): () => Promise<void> {
  let sendAnswers = () => {};
  const until = new Promise<void>((resolve) => (sendAnswers = resolve));
  bank.faults = [...bank.faults, { kind: 'slow', path, times, until }];
  return async () => {
    sendAnswers();
    // Gives the app 20 turns of the event loop to receive the answers: a fixed time could be too short.
    for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setTimeout(resolve, 1));
  };
}

/** Changes the text of the bank's answers to requests whose address contains `path`, until the spy is restored. */
export function changeAnswers(bank: Bank, path: string, change: (body: string) => string): jest.SpyInstance {
  const handle = bank.handle.bind(bank);
  return jest.spyOn(bank, 'handle').mockImplementation(async (request) => {
    const answer = await handle(request);
    return request.url.includes(path) ? { ...answer, body: change(String(answer.body)) } : answer;
  });
}

/**
 * Lets the next requests for a path pass, and makes all later ones fail. For operations that the bank accepts, while the
 * reload after them fails.
 */
export const failAfter = (requests: number, path: string): Fault[] => [
  { kind: 'slow', path, times: requests, milliseconds: 0 },
  { kind: 'error', path },
];

/** Registers a token for the customer both at the bank and in the app, so that the app can sign operations. */
async function enrolPhone({ tokens, customerIdentifier, agreement }: Customer): Promise<void> {
  const serialNumber = 'ZT0000000001';
  const [seed, code, deviceId] = ['a0a1a2a3a4a5a6a7', '12345678', await getDeviceID()];
  if (typeof deviceId !== 'string') throw deviceId;
  const nickname = `Prova@${customerIdentifier}${agreement}`;
  tokens.push({ seed, deviceIdentifier: '1', rsaInfo: { aliasDevice: nickname, rsaSerialNumber: serialNumber } });
  const stored = await getTokenSNListWithNickName();
  // Decrypting a token file is slow on purpose, so this reuses the token of an earlier test.
  if (!Array.isArray(stored) || stored.length !== 1 || stored[0]?.serialNumber !== serialNumber) {
    await clearAll();
    await importTokenFromXML(writeTokenFile({ serialNumber, seed, code, deviceId }), code);
  }
  await renameToken(nickname, serialNumber);
  store.dispatch(actions.setTokenDev([{ serialNumber, nickname }]));
}

interface ProfileAnswer {
  customerData?: { person?: Persona; mainRegistry?: MainRegistry };
}

/** Brings the app into the state after a login, without its screens. Customers with a bank account can also sign. */
export async function logIn(bank: Bank, username: string): Promise<Customer> {
  const customer = bank.find(username);
  if (!customer) throw new Error(`The bank has no customer ${username}`);
  const { customerIdentifier, agreement, ndg } = customer;
  cookie = bank.openSession(customer)['set-cookie']?.split(';')[0] ?? '';
  store.dispatch(actions.setLoginParams({ isBancario: isBancario(customer), customerIdentifier, agreement, ndg }));
  store.dispatch(actions.setUsername(username));
  if (isBancario(customer)) await enrolPhone(customer);
  rememberPassword(customer.password);
  const [user, profile] = await Promise.all([
    callService<UserInfo>('GetAllUserInfo'),
    callChannelPlainService<ProfileAnswer>('GET', 'GetProfile'),
    productLights({ fiscalCode: customer.person.fiscalCode, agreement }),
  ]);
  const { person = null, mainRegistry = null } = profile?.data?.customerData ?? {};
  store.dispatch(actions.setBauUserInfo(user?.objReturn));
  store.dispatch(actions.setPersonaBD(person));
  store.dispatch(actions.SetBDMainRegistry(mainRegistry));
  store.dispatch(actions.setLogged(true));
  return customer;
}
