import { store } from '../App/Store';

const RealDate = Date;
let shift = 0;

/** `new Date()` returns the test's time. `Date.now()` still returns the real time, because animations depend on it. */
class ShiftedDate extends RealDate {
  constructor(...parts: [] | [number | string | Date]) {
    if (parts.length === 0) super(RealDate.now() + shift);
    else super(...(parts as [number]));
  }
}

/** The test's time in ms. `startBank({ now })` makes the bank use it, too. */
export const now = (): number => new Date().getTime();

/** Sets the time that `getCurrentDate()` returns. The clock continues from there, also in the file's next tests. */
export function setClock(text: string): void {
  shift = new RealDate(text).getTime() - RealDate.now();
  globalThis.Date = ShiftedDate as DateConstructor;
}

afterAll(() => {
  globalThis.Date = RealDate;
  // The store saves its data with a timer. If a test has set the clock back, that timer would run for months and keep
  // the process alive. Any action restarts the timer with the real time.
  store.dispatch({ type: 'clock/restored' });
});
