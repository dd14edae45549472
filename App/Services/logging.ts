import { setAttribute, takeReport } from '../Device/crashReports';
import { platform } from '../Device/platform';
import type { LogConfiguration, LogLevel, WriteLogRequest } from '../Models/log';
import { actions, store } from '../Store';
import { createGUID } from '../Utils/identifiers';
import { isLevelSent, sentLevel, toLogText } from '../Utils/logEntry';
import { editionVersion, isTrivexApp, settings } from '../Utils/settings';
import { channelUrl, withQuery } from './Http/addresses';
import { judgeChannel } from './Http/answers';
import { channelHeaders, deviceRecord } from './Http/headers';
import { send } from './Http/transport';

export type { LogLevel } from '../Models/log';

/** The app's log record is the one call on which the Trivex edition says "QZS_". */
const TRIVEX_PREFIX = 'QZS_';

/** Records under way at a time: the rest of the line is the customer's. */
const AT_ONCE = 2;

let configuration: (LogConfiguration & { sessionId: string }) | undefined;

/** What was written on the way to the first page, which comes before all of it. */
let early: Parameters<typeof writeLog>[] | undefined;

const outbox: WriteLogRequest[] = [];
let underway = 0;

const platformName = platform.toUpperCase();

function record(level: LogLevel, message: string, data: unknown): WriteLogRequest {
  const { DeviceName, DeviceModel, DeviceSystemVersion } = deviceRecord().deviceInfo ?? {};
  const { customerIdentifier, username } = store.getState().user;
  return {
    date: new Date().toDateString(),
    action: 'LOG',
    refRequestId: createGUID(),
    sessionId: configuration?.sessionId,
    version: editionVersion,
    channel: isTrivexApp() ? 'AppTrivex' : 'AppZynera',
    appLogLevel: sentLevel(level),
    deviceName: DeviceName,
    deviceModel: DeviceModel,
    deviceVersion: DeviceSystemVersion,
    platform: platformName,
    message,
    messageObj: toLogText(data),
    customer: customerIdentifier || undefined,
    userid: username || undefined,
  };
}

function sendNext(): void {
  if (underway >= AT_ONCE) return;
  const body = outbox.shift();
  if (!body) return;
  underway += 1;
  send({
    method: 'POST',
    url: channelUrl('LogSending'),
    headers: { 'Content-Type': 'application/json', ...channelHeaders(body.refRequestId, TRIVEX_PREFIX) },
    body: JSON.stringify(body),
  })
    .catch(() => {})
    .finally(() => {
      underway -= 1;
      sendNext();
    });
}

/** Sends a record to the bank's log when the bank wants it. Nobody waits for it, and its failure concerns nobody. */
export function writeLog(level: LogLevel, message: string, data?: unknown): void {
  if (settings.ENV === 'SVI') return;
  // After an error there may be no first page.
  if (early && level !== 'ERROR') early.push([level, message, data]);
  else if (isLevelSent(level, configuration)) {
    outbox.push(record(level, message, data));
    sendNext();
  }
}

/** Names this run of the app. What is logged from now on waits until `logConfiguration` has settled. */
export function startLog(): void {
  early = [];
  const sessionId = createGUID();
  store.dispatch(actions.setSessionId(sessionId));
  setAttribute('sessionId', sessionId);
  const crash = takeReport();
  if (crash) writeLog('ERROR', 'An earlier run of the app crashed', crash);
}

/** What the bank wants to hear, by version of the app. */
type ConfigurationDocument = Record<string, { configurationObj?: LogConfiguration } | undefined>;

async function askForConfiguration(): Promise<void> {
  const answer = await send({
    method: 'GET',
    url: withQuery(channelUrl('LogConfigurationTMP'), { version: editionVersion, platform: platformName }),
    headers: channelHeaders(createGUID(), TRIVEX_PREFIX),
  });
  // An expired session is a failure like any other: nobody is led to the login for the log's sake.
  const document = judgeChannel(answer, 'GET').content as ConfigurationDocument | undefined;
  const fallback = document?.DEFAULT;
  if (!document || !fallback) throw new Error('The log configuration has no default');
  const { sessionId } = store.getState().user;
  configuration = { ...(document[editionVersion] ?? fallback).configurationObj, sessionId };
}

/** Asks which records the bank wants, once something shows; rejects when that can't be found out. */
export const logConfiguration = (): Promise<void> =>
  askForConfiguration().finally(() => {
    const held = early ?? [];
    early = undefined;
    for (const one of held) writeLog(...one);
  });
