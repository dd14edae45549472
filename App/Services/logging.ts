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

/** The customer waits for the first screen meanwhile: a slow line must not keep it away for long. */
const PATIENCE = 10_000;

let configuration: (LogConfiguration & { sessionId: string }) | undefined;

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

/** Sends a record to the bank's log when the bank wants it. Nobody waits for it, and its failure concerns nobody. */
export function writeLog(level: LogLevel, message: string, data?: unknown): void {
  if (settings.ENV === 'SVI' || !isLevelSent(level, configuration)) return;
  const body = record(level, message, data);
  send({
    method: 'POST',
    url: channelUrl('LogSending'),
    headers: { 'Content-Type': 'application/json', ...channelHeaders(body.refRequestId, TRIVEX_PREFIX) },
    body: JSON.stringify(body),
  }).catch(() => {});
}

/** What the bank wants to hear, by version of the app. */
type ConfigurationDocument = Record<string, { configurationObj?: LogConfiguration } | undefined>;

/** Names this run of the app and asks which records the bank wants; rejects when that can't be found out. */
export async function logConfiguration(): Promise<void> {
  const sessionId = createGUID();
  store.dispatch(actions.setSessionId(sessionId));
  setAttribute('sessionId', sessionId);
  const crash = takeReport();
  if (crash) writeLog('ERROR', 'An earlier run of the app crashed', crash);

  const answer = await send({
    method: 'GET',
    url: withQuery(channelUrl('LogConfigurationTMP'), { version: editionVersion, platform: platformName }),
    headers: channelHeaders(createGUID(), TRIVEX_PREFIX),
    timeout: Math.min(settings.requestTimeout, PATIENCE),
  });
  // Asked before there is a screen to go to: an expired session is a failure like any other.
  const document = judgeChannel(answer, 'GET').content as ConfigurationDocument | undefined;
  const fallback = document?.DEFAULT;
  if (!document || !fallback) throw new Error('The log configuration has no default');
  configuration = { ...(document[editionVersion] ?? fallback).configurationObj, sessionId };
}
