import { store } from '../App/Store';

const RealDate = Date;
let shift = 0;

/** Says that it is another time. What measures time by `Date.now()`, animations for one, goes on undisturbed. */
class ShiftedDate extends RealDate {
  constructor(...parts: [] | [number | string | Date]) {
    if (parts.length === 0) super(RealDate.now() + shift);
    else super(...(parts as [number]));
  }
}

/** The present for a bank that keeps the test's time: `startBank({ now })`. */
export const now = (): number => new Date().getTime();

/** Sets what `getCurrentDate()` reads. The clock goes on from there; the file's next test finds it as it was left. */
export function setClock(text: string): void {
  shift = new RealDate(text).getTime() - RealDate.now();
  globalThis.Date = ShiftedDate as DateConstructor;
}

afterAll(() => {
  globalThis.Date = RealDate;
  // What the store keeps on the phone waits for a moment that is now long gone, and would hold the process up.
  store.dispatch({ type: 'clock/restored' });
});
