import { json } from '../answers';
import type { Bank, Call, Module } from '../bank';

/**
 * What the app would send to the makers of outside SDKs: analytics, marketing events, fraud detection, surveys. And, of
 * the kind "monitoring", the operations that its calls say they belong to.
 */
interface Report {
  at: number;
  kind: string;
  content: unknown;
}

const REPORTS = Symbol('reports');
const KEPT = 1000;

/** The latest first. */
export const reportsOf = (bank: Bank) => bank.slot(REPORTS, (): Report[] => []);

function keep(bank: Bank, kind: string, content: unknown): void {
  const all = reportsOf(bank);
  all.unshift({ at: bank.now(), kind, content });
  all.length = Math.min(all.length, KEPT);
}

const MONITORING = /^x-(monitoring-|operationdetail)/;

/** Notes which step of which operation a call is. */
export function noteMonitoring({ headers }: Call, bank: Bank): void {
  const said = Object.entries(headers).filter(([name]) => MONITORING.test(name));
  if (said.length > 0) keep(bank, 'monitoring', Object.fromEntries(said));
}

export const reports: Module = {
  open: {
    'POST /sandbox/reports/*': (call, bank) => {
      keep(bank, call.rest[0] ?? '', call.json());
      return json({});
    },
  },
};
