import { json } from '../answers';
import type { Bank, Module } from '../bank';

/** What the app would send to the makers of outside SDKs: analytics, marketing events, fraud detection, surveys. */
export interface Report {
  at: number;
  kind: string;
  content: unknown;
}

const REPORTS = Symbol('reports');
const KEPT = 1000;

/** The latest first. */
export const reportsOf = (bank: Bank) => bank.slot(REPORTS, (): Report[] => []);

export const reports: Module = {
  open: {
    'POST /sandbox/reports/*': (call, bank) => {
      const all = reportsOf(bank);
      all.unshift({ at: bank.now(), kind: call.rest[0] ?? '', content: call.json() });
      all.length = Math.min(all.length, KEPT);
      return json({});
    },
  },
};
