/** What a customer does on a phone are touches, and those the app's root view sees by itself. */
export const onActivity =
  (_listener: () => void): (() => void) =>
  () => {};
