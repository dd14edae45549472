/** On a phone, whatever has the focus answers to a keyboard by itself. */
export const startFocusKeys = (): (() => void) => () => {};

/** Whether the Tab key leads around, and no finger or mouse. */
export const isLedByKeys = (): boolean => false;

export const onLedByKeys =
  (_listener: () => void): (() => void) =>
  () => {};
