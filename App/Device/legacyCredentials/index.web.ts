import type { LegacyCredentials } from './records';

// No earlier version ran in a browser.

export const readLegacyCredentials = async (): Promise<LegacyCredentials | undefined> => undefined;

export const removeLegacyCredentials = async (): Promise<void> => {};
