/** Confirmed operations are written at level "FRAUD": the bank audits them. */
export type LogLevel = 'DEBUG' | 'WARNING' | 'ERROR' | 'INFO' | 'FRAUD';

/** What the bank's log takes. A field without a value is left out. */
export interface WriteLogRequest {
  date: string;
  action: 'LOG';
  refRequestId: string;
  /** One run of the app. */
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

/** Which records the bank wants. Both values are texts: "enable" is "true" or not, "levels" names the levels. */
export interface LogConfiguration {
  item?: { key: string; value: string }[];
}
