import type { TokenOnDevice } from '../../Models/customer';
import { createGUID } from '../../Utils/identifiers';
import { makeSignature } from '../../Utils/softToken';
import { readTokenFile } from '../../Utils/tokenFile';
import type { TokenSeed } from '../../Utils/tokenFile';
import { readEntry, removeEntry, writeEntry } from '../secureStore';

/** The error codes of the bank's token library. */
export const failures = {
  /** Any other error, usually of the phone's secure store. */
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

let lastCall: Promise<unknown> = Promise.resolve();

/**
 * Makes calls wait for each other. All tokens share one entry of the secure store, so of two changes at the same time
 * one would be lost.
 */
function oneAtATime<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  return (...args: Args): Promise<Result> => {
    const result = lastCall.then(() => work(...args)).catch(fail);
    lastCall = result.catch(() => {});
    return result;
  };
}

async function find(serialNumber: string): Promise<{ tokens: Token[]; token: Token }> {
  const tokens = await readTokens();
  const token = tokens.find((candidate) => candidate.serialNumber === serialNumber);
  if (!token) throw new SoftTokenError(failures.unknownToken);
  return { tokens, token };
}

async function readDeviceId(): Promise<string> {
  const stored = await readEntry(DEVICE);
  if (stored) return stored;
  const created = createGUID();
  await writeEntry(DEVICE, created);
  return created;
}

/** Returns the identifier by which the bank knows this phone. Created once, and kept when the tokens are deleted. */
export const getDeviceId = oneAtATime(readDeviceId);

/**
 * Stores the token that the bank has created for this phone. `code` is the activation code. Returns the serial number.
 */
export const importToken = oneAtATime(async (xml: string, code: string): Promise<string> => {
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

/** Rejects with the code `noToken` if the phone has no token. */
export const listTokens = oneAtATime(async (): Promise<TokenOnDevice[]> => {
  const tokens = await readTokens();
  if (tokens.length === 0) throw new SoftTokenError(failures.noToken);
  return tokens.map(({ serialNumber, nickname }) => ({ serialNumber, nickname }));
});

export const renameToken = oneAtATime(async (serialNumber: string, nickname: string): Promise<void> => {
  const { tokens, token } = await find(serialNumber);
  token.nickname = nickname;
  await writeTokens(tokens);
});

export const deleteToken = oneAtATime(async (serialNumber: string): Promise<void> => {
  const { tokens, token } = await find(serialNumber);
  await writeTokens(tokens.filter((candidate) => candidate !== token));
});

export const sign = oneAtATime(async (serialNumber: string, data: string): Promise<string> => {
  const { token } = await find(serialNumber);
  return makeSignature(token.seed, data);
});

export const reset = oneAtATime(() => removeEntry(TOKENS));
