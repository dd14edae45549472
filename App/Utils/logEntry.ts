import type { LogConfiguration, LogLevel } from '../Models/log';

/** The bank's name for a level. */
export const sentLevel = (level: LogLevel): string => (level === 'FRAUD' ? 'GRADLS' : level);

/** Without a configuration only errors go out; with one, what it names and nothing else. */
export function isLevelSent(level: LogLevel, configuration?: LogConfiguration | null): boolean {
  const valueOf = (name: string) => configuration?.item?.find(({ key }) => key === name)?.value;
  if (valueOf('enable') !== 'true') return level === 'ERROR';
  return valueOf('levels')?.includes(sentLevel(level)) ?? true;
}

/** Fields that hold what only the customer or the phone may know, in requests, headers and answers. */
const SECRET =
  /passw|pwd|(^|[^o])otp|cvc|jwt|secret|signature|(confirmation|activation)code|^(x-)?(security|pin|auth(data|orization)|clientkey|seed|token|rivedotoken|payload|(set-)?cookie)$/i;

/** The same in running text: a form's "password=…", a header's "X-OTP: …", JSON that was cut off. */
const SECRET_IN_TEXT =
  /(\b\w{0,30}(?:(?:passw|pwd|otp|cvc|jwt|secret|signature|authorization|clientkey)\w{0,30}|token(?==))|\bpin)([\s"'\\]*[=:][\s"'\\]*(?:bearer )?)[^\s"'\\&,;}]+/gi;

const hideSecrets = (text: string): string => text.replace(SECRET_IN_TEXT, '$1$2hidden');

const LONGEST = 1900;

const describe = ({ name, message, stack }: Error) =>
  hideSecrets(`Error name: ${name}, Error message: ${message}, Error stack:\n${stack}`);

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Called for every field at any depth; what it gives is looked through in its turn. */
function masked(field: string, value: unknown): unknown {
  // A yes or no gives nothing away.
  if (value == null || typeof value === 'boolean') return value;
  if (SECRET.test(field)) return 'hidden';
  if (value instanceof Error) return describe(value);
  if (typeof value !== 'string') return value;
  // Bodies travel as text: what can't be looked through is not shown.
  const inside = /^\s*[{[]/.test(value) ? parsed(value) : undefined;
  return inside ?? (field === 'data' ? `${value.length} characters` : hideSecrets(value));
}

/** A value as the log may hold it: without secrets, and not too long. */
export function toLogText(value: unknown): string | undefined {
  if (value == null) return undefined;
  if (value instanceof Error) return describe(value).slice(0, LONGEST);
  try {
    return JSON.stringify(value, masked)?.slice(0, LONGEST);
  } catch {
    return 'LoggingService.writeLog error on JSON.stringify';
  }
}
