/** Never calls the listener on phones: the app's root view detects touches, typing and the screen reader's presses. */
export const onActivity =
  (_listener: () => void): (() => void) =>
  () => {};
