import type { LegacyCredentials } from './records';

// Does nothing in browsers: earlier versions of the app ran only on phones.

export const readLegacyCredentials = async (): Promise<LegacyCredentials | undefined> => undefined;

export const removeLegacyCredentials = async (): Promise<void> => {};
