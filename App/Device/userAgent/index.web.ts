/** Browsers add their user agent to every request themselves, so the app doesn't need to know it. */
export const getUserAgent = async (): Promise<string | null> => null;
