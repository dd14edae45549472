import { createBank } from '../Sandbox/bank';
import type { Bank, Clock } from '../Sandbox/bank';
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

let cookie = '';

const readHeaders = (headers: HeadersInit = {}) =>
  Object.fromEntries(Array.from(new Headers(headers).entries(), ([name, value]) => [name.toLowerCase(), value]));

/** What goes out with an upload: its parts as one text, and the header that says where they end. */
async function packUp(form: FormData): Promise<{ body: string; headers: Record<string, string> }> {
  const packed = new Response(form);
  const body = Buffer.from(await packed.arrayBuffer()).toString('latin1');
  return { body, headers: { 'content-type': packed.headers.get('content-type') ?? '' } };
}

/** Answers what the app asks of the network, as the bank would. */
const fetchFrom =
  (bank: Bank) =>
  async (url: RequestInfo | URL, { method = 'GET', headers, body, signal }: RequestInit = {}): Promise<Response> => {
    const { pathname, search } = new URL(String(url));
    const silence = new Promise<never>((_, reject) =>
      signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
    );
    const upload = body instanceof FormData ? await packUp(body) : undefined;
    const asked = bank.handle({
      method,
      url: pathname + search,
      headers: { ...readHeaders(headers), ...upload?.headers, cookie },
      body: typeof body === 'string' ? body : upload?.body,
    });
    const answer = await Promise.race([asked, silence]);
    if (answer.status === 0) throw new TypeError('Network request failed');
    const set = answer.headers['set-cookie']?.split(';')[0];
    // Of two with one name, the bank reads the last.
    if (set) cookie += `; ${set}`;
    // Some answers may have no body, not even an empty one.
    return new Response((answer.body || null) as BodyInit | null, { status: answer.status, headers: answer.headers });
  };

/**
 * Puts a bank of the test's own in the place of the network, in its first state before each test:
 *
 *     const bank = startBank();
 *     beforeEach(() => logIn(bank, 'giulia.conti'));
 */
export function startBank(clock?: Clock): Bank {
  const bank = createBank({ clock });
  const network = globalThis.fetch;
  beforeEach(() => {
    bank.reset();
    cookie = '';
    globalThis.fetch = fetchFrom(bank) as typeof fetch;
  });
  afterAll(() => {
    globalThis.fetch = network;
  });
  return bank;
}

/** The code that the customer has just got. */
export const lastCode = (bank: Bank): string => bank.outbox.find(({ code }) => code)?.code ?? '';

/**
 * Keeps back the bank's answers under a path until the test lets them go: a time that is long enough for a busy machine is
 * too long for all others. Once let go, they have reached the app: what they do wrong there can be seen.
 */
export function holdBack(bank: Bank, path: string, times?: number): () => Promise<void> {
  let letGo = () => {};
  const until = new Promise<void>((resolve) => (letGo = resolve));
  bank.faults = [...bank.faults, { kind: 'slow', path, times, until }];
  return async () => {
    letGo();
    // Turns of the process, and not a time.
    for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setTimeout(resolve, 1));
  };
}

/** Makes the phone that the test runs on one that signs for the customer, at both ends. */
async function enrolPhone({ tokens, customerIdentifier, agreement }: Customer): Promise<void> {
  const serialNumber = 'ZT0000000001';
  const [seed, code, deviceId] = ['a0a1a2a3a4a5a6a7', '12345678', await getDeviceID()];
  if (typeof deviceId !== 'string') throw deviceId;
  const nickname = `Prova@${customerIdentifier}${agreement}`;
  tokens.push({ seed, deviceIdentifier: '1', rsaInfo: { aliasDevice: nickname, rsaSerialNumber: serialNumber } });
  const held = await getTokenSNListWithNickName();
  // A token's lock takes its time, on purpose: what the test before has left is as good.
  if (!Array.isArray(held) || held.length !== 1 || held[0]?.serialNumber !== serialNumber) {
    await clearAll();
    await importTokenFromXML(writeTokenFile({ serialNumber, seed, code, deviceId }), code);
  }
  await renameToken(nickname, serialNumber);
  store.dispatch(actions.setTokenDev([{ serialNumber, nickname }]));
}

interface ProfileAnswer {
  customerData?: { person?: Persona; mainRegistry?: MainRegistry };
}

/** Takes the app to where it is after the login, without its screens; phones of bank customers can sign. */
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
