import { stateOfMandate } from './mandates';
import type { Mandate, MandateState } from './mandates';

/** Parses a local time such as "2026-03-13 10:00". */
const at = (text: string) => new Date(text.replace(' ', 'T')).getTime();

/** A mandate requested on a Friday. */
const mandate: Mandate = {
  key: '1',
  reference: 'LUM-1',
  company: { id: 'IT1', name: 'Lumena Energia', seda: 'A' },
  account: '1',
  payer: 'Ada Bo',
  requested: at('2026-03-13 10:00'),
};

test.each<[string, Partial<Mandate>, MandateState]>([
  ['2026-03-15 12:00', {}, 'requested'],
  ['2026-03-16 12:00', {}, 'active'],
  ['2026-03-16 12:00', { blocked: true }, 'blocked'],
  ['2026-03-20 12:00', { blocked: true, endRequested: at('2026-03-20 10:00') }, 'ending'],
  ['2026-03-23 12:00', { endRequested: at('2026-03-20 10:00') }, 'ended'],
])('on %s a mandate with %p is %s', (now, given, state) => {
  expect(stateOfMandate({ ...mandate, ...given }, at(now))).toBe(state);
});
