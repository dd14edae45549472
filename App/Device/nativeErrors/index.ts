/**
 * Does nothing in browsers, which run no native code, nor on Android: there the library shows an English error page.
 */
export const onNativeError = (_listener: (text: string) => void): void => {};
