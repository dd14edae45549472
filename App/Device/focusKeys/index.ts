/** Does nothing on phones: their system handles external keyboards. */
export const startFocusKeys = (): (() => void) => () => {};
