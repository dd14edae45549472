/**
 * Never calls the listener on phones: customers only touch the screen there, and the app's root view detects touches.
 */
export const onActivity =
  (_listener: () => void): (() => void) =>
  () => {};
