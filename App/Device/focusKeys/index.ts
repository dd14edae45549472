/** On a phone, whatever has the focus answers to a keyboard by itself. */
export const startFocusKeys = (): (() => void) => () => {};
