import { replaceEqualDeep } from '@tanstack/react-query';
import { thisSession } from './thisSession';

interface Change<Data> {
  before: Data;
  update: (data: Data) => Data;
  effect: string;
  time: number;
  period: number;
  isCurrent: () => boolean;
}

/**
 * How long the bank's answers may lack an accepted change, in ms. Longer than any request takes, because the answers to
 * earlier requests lack it, too.
 */
const MAX_DELAY = 60_000;

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The bank enciphers these values anew in each answer, so they say nothing about a change. */
const isEnciphered = (key: string) => key.endsWith('_enc');

/** Lists the old and new values that differ. */
function differences(before: unknown, after: unknown): unknown[] {
  if (before === after) return [];
  if (!isObject(before) || !isObject(after)) return [[before, after]];
  if (Array.isArray(before) && Array.isArray(after) && before.length !== after.length) {
    return [before.filter((one) => !after.includes(one)), after.filter((one) => !before.includes(one))];
  }
  return Object.keys({ ...before, ...after }).flatMap((key) =>
    isEnciphered(key) ? [] : differences(before[key], after[key]),
  );
}

const effectOf = (before: unknown, after: unknown): string =>
  JSON.stringify(differences(before, after), (key, value: unknown) => (isEnciphered(key) ? undefined : value));

let latestPeriod = 0;

/** From now on, all answers count as they are. */
export const endAcceptedChanges = (): void => void (latestPeriod += 1);

/**
 * Remembers the accepted changes of some data of the bank. The next answers with this data may still have the old
 * state: without these changes, the customer would see that and repeat the operation.
 */
export function createAcceptedChanges<Data>() {
  let changes: Change<Data>[] = [];
  return {
    /** Returns the changed data. `update` must give the same result each time, so it can't read the clock. */
    make(before: Data, update: (data: Data) => Data): Data {
      const after = update(before);
      const effect = effectOf(before, after);
      changes.push({ before, update, effect, time: performance.now(), period: latestPeriod, isCurrent: thisSession() });
      return after;
    },

    /** Makes the changes again in an answer that still has the state from before them. */
    repeatIn(answer: Data): Data {
      changes = changes.filter(
        ({ time, period, isCurrent }) => performance.now() - time < MAX_DELAY && period === latestPeriod && isCurrent(),
      );
      return changes.reduce((data, { before, update, effect }) => {
        // An update may recognise a record by its identity.
        const known = replaceEqualDeep(before, data);
        const changed = update(known);
        return effectOf(known, changed) === effect ? changed : data;
      }, answer);
    },
  };
}
