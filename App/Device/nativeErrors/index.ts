/** A browser runs nothing but scripts. On Android the library puts a page of its own in the app's place, in English. */
export const onNativeError = (_listener: (text: string) => void): void => {};
