export type LogLevel = 'DEBUG' | 'WARNING' | 'ERROR' | 'INFO' | 'FRAUD';

export function writeLog(_level: LogLevel, _message: string, _data?: unknown): void {}
