import type { TokenOnDevice } from '../../Models/customer';
import { createGUID } from '../../Utils/identifiers';
import { makeSignature } from '../../Utils/softToken';
import { readTokenFile } from '../../Utils/tokenFile';
import type { TokenSeed } from '../../Utils/tokenFile';
import { readEntry, removeEntry, writeEntry } from '../secureStore';

/** What can go wrong, by the numbers that the bank's token library uses. */
export const failures = {
  /** The phone's secure store did not do its work. */
  failure: 50,
  unknownToken: 53,
  noToken: 71,
  unreadableStore: 73,
  duplicate: 75,
  malformedFile: 77,
  wrongCode: 78,
} as const;

export class SoftTokenError extends Error {
  constructor(
    readonly code: number,
    cause?: unknown,
  ) {
    super(`soft token: ${code}`, { cause });
  }
}

interface Token extends TokenSeed {
  nickname: string;
}

const TOKENS = 'softToken.tokens';
const DEVICE = 'softToken.device';

async function readTokens(): Promise<Token[]> {
  const stored = await readEntry(TOKENS);
  if (!stored) return [];
  try {
    return JSON.parse(stored);
  } catch {
    throw new SoftTokenError(failures.unreadableStore);
  }
}

const writeTokens = (tokens: Token[]) => writeEntry(TOKENS, JSON.stringify(tokens));

function fail(error: unknown): never {
  throw error instanceof SoftTokenError ? error : new SoftTokenError(failures.failure, error);
}

let last: Promise<unknown> = Promise.resolve();

/** One after the other: all tokens lie in one entry, and two changes at once would lose one. */
function inTurn<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  return (...args: Args): Promise<Result> => {
    const result = last.then(() => work(...args)).catch(fail);
    last = result.catch(() => {});
    return result;
  };
}

async function find(serialNumber: string): Promise<{ tokens: Token[]; token: Token }> {
  const tokens = await readTokens();
  const token = tokens.find((one) => one.serialNumber === serialNumber);
  if (!token) throw new SoftTokenError(failures.unknownToken);
  return { tokens, token };
}

async function readDeviceId(): Promise<string> {
  const known = await readEntry(DEVICE);
  if (known) return known;
  const made = createGUID();
  await writeEntry(DEVICE, made);
  return made;
}

/** Names this phone to the bank. Made once, and kept when the tokens go. */
export const getDeviceId = inTurn(readDeviceId);

/** Takes in the token that the bank made for this phone, and gives its serial number. */
export const importToken = inTurn(async (xml: string, code: string): Promise<string> => {
  const file = readTokenFile(xml, code, await readDeviceId());
  if (file === 'malformed') throw new SoftTokenError(failures.malformedFile);
  if (file === 'locked') throw new SoftTokenError(failures.wrongCode);
  const tokens = await readTokens();
  if (tokens.some(({ serialNumber }) => serialNumber === file.serialNumber)) {
    throw new SoftTokenError(failures.duplicate);
  }
  await writeTokens([...tokens, { ...file, nickname: '' }]);
  return file.serialNumber;
});

/** A phone without a token fails with `noToken`. */
export const listTokens = inTurn(async (): Promise<TokenOnDevice[]> => {
  const tokens = await readTokens();
  if (tokens.length === 0) throw new SoftTokenError(failures.noToken);
  return tokens.map(({ serialNumber, nickname }) => ({ serialNumber, nickname }));
});

export const renameToken = inTurn(async (serialNumber: string, nickname: string): Promise<void> => {
  const { tokens, token } = await find(serialNumber);
  token.nickname = nickname;
  await writeTokens(tokens);
});

export const deleteToken = inTurn(async (serialNumber: string): Promise<void> => {
  const { tokens, token } = await find(serialNumber);
  await writeTokens(tokens.filter((one) => one !== token));
});

export const sign = inTurn(async (serialNumber: string, data: string): Promise<string> => {
  const { token } = await find(serialNumber);
  return makeSignature(token.seed, data);
});

export const reset = inTurn(() => removeEntry(TOKENS));
