import { store } from '../Store';

/** Counts the sessions of this run of the app. */
let latest = 0;
let current = latest;

const name = () => {
  const { customerIdentifier, agreement } = store.getState().user;
  return [current, customerIdentifier, agreement].join();
};

/** For whoever waits for the bank: tells afterwards whether the session is still the one in which they asked. */
export function thisSession(): () => boolean {
  const asked = name();
  return () => name() === asked;
}

/** What is still on its way belongs to a session that is over. Gives the way back, for a logout that fails. */
export function leaveSession(): () => void {
  const left = current;
  const next = (latest += 1);
  current = next;
  return () => {
    if (current === next) current = left;
  };
}
