const HOUR_OPEN = 9;
const HOUR_CLOSED = 22;

/** From this debt on, in cents, the bank wants to talk before a loan is paid off. */
const LARGE_DEBT = 500_000;

export const isLargeDebt = (cents: number | undefined): boolean => cents !== undefined && cents >= LARGE_DEBT;

/** Whether somebody answers the phone: from Monday to Saturday. */
export const isCallingHour = (now = new Date()): boolean =>
  now.getDay() !== 0 && now.getHours() >= HOUR_OPEN && now.getHours() < HOUR_CLOSED;
