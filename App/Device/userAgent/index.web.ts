/** Null: browsers add their user agent to every request themselves. */
export const getUserAgent = async (): Promise<string | null> => null;
