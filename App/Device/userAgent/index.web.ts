/** The browser names itself in every request. */
export const getUserAgent = async (): Promise<string | null> => null;
