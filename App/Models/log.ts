/** Log confirmed operations at level "FRAUD": the bank audits these entries. */
export type LogLevel = 'DEBUG' | 'WARNING' | 'ERROR' | 'INFO' | 'FRAUD';

/** An entry for the bank's log. Leave out fields that have no value. */
export interface WriteLogRequest {
  date: string;
  action: 'LOG';
  refRequestId: string;
  /** Identifies one run of the app, from start to close. */
  sessionId?: string;
  version: string;
  channel: 'AppTrivex' | 'AppZynera';
  appLogLevel: string;
  deviceName?: string;
  deviceModel?: string;
  deviceVersion?: string;
  platform: string;
  message: string;
  messageObj?: string;
  customer?: string;
  userid?: string;
}

/** Tells the app what to log. Key "enable" has the value "true" or "false", key "levels" lists the log levels. */
export interface LogConfiguration {
  item?: { key: string; value: string }[];
}
