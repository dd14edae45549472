import { settings as known } from '../../App/Utils/settings';
import type { Settings } from '../../App/Utils/settings';
import { BadRequest } from '../answers';
import type { Call, Fault } from '../bank';

/** The state that a browser test or the /sandbox page wants the simulated bank to have. */
export interface Start {
  /** The bank's time: milliseconds, or a date as text. */
  now?: number | string;
  faults?: Fault[];
  minimumVersion?: string;
  settings?: Partial<Settings>;
}

type Check = (value: unknown) => boolean;

const isNumber = (min: number, max = Infinity): Check => {
  return (value) => typeof value === 'number' && value >= min && value <= max;
};

const isOneOf =
  (...values: string[]): Check =>
  (value) =>
    values.includes(value as string);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Refuses unknown fields: a misspelt one would have no effect, and the developer wouldn't notice. */
const hasValidFields =
  (checks: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) &&
    Object.entries(value).every(([name, field]) => field === undefined || (checks[name]?.(field) ?? false));

const isFault = hasValidFields({
  kind: isOneOf('slow', 'error', 'lost', 'expired', 'maintenance'),
  path: (value) => typeof value === 'string',
  times: isNumber(0),
  milliseconds: isNumber(0, 600_000),
  acts: (value) => typeof value === 'boolean',
  status: isNumber(200, 599),
  body: isOneOf('nothing', 'page', 'answer', 'no'),
});

const choices: Record<string, string[]> = {
  APP: ['ZYNERA', 'TRIVEX'],
  browserPhone: ['android', 'iPhone', 'iPhoneAndWatch'],
};

const isSettings = hasValidFields(
  Object.fromEntries(
    Object.entries(known).map(([name, usual]): [string, Check] => [
      name,
      choices[name] ? isOneOf(...choices[name]) : (value) => typeof value === typeof usual,
    ]),
  ),
);

const timeOf = (now: unknown) => (typeof now === 'number' || typeof now === 'string' ? new Date(now).getTime() : NaN);

const isStart = hasValidFields({
  now: (value) => !Number.isNaN(timeOf(value)),
  faults: (value) => Array.isArray(value) && value.every((one) => isFault(one) && isRecord(one) && 'kind' in one),
  minimumVersion: (value) => typeof value === 'string' && /^(\d+(\.\d+)*)?$/.test(value),
  settings: isSettings,
});

/** Reads the requested state. Throws if a field is unknown or has a wrong value. */
export function readStart(call: Call): Omit<Start, 'now'> & { now?: number } {
  const start = call.json<Start>();
  if (!isStart(start)) throw new BadRequest('Unknown or misspelt state');
  return { ...start, now: start.now === undefined ? undefined : timeOf(start.now) };
}
