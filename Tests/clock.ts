const RealDate = Date;
let shift = 0;

class ShiftedDate extends RealDate {
  constructor(...parts: [] | [number | string | Date]) {
    if (parts.length === 0) super(ShiftedDate.now());
    else super(...(parts as [number]));
  }
  static override now = () => RealDate.now() + shift;
}

/** Sets the current time. The clock continues from there, unless the test uses fake timers. */
export function setClock(text: string): void {
  const time = new RealDate(text).getTime();
  const hasFakeTimers = 'clock' in setTimeout;
  if (hasFakeTimers) jest.setSystemTime(time);
  else {
    shift = time - RealDate.now();
    globalThis.Date = ShiftedDate as DateConstructor;
  }
}

afterAll(() => {
  globalThis.Date = RealDate;
});
