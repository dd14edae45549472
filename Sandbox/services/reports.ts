import { json } from '../answers';
import type { Bank, Call, Module } from '../bank';

/**
 * Data that the app would send to other companies: analytics, marketing events, fraud detection, surveys. Reports of
 * the kind "monitoring" hold the monitoring headers of the app's requests to the bank.
 */
interface Report {
  at: number;
  kind: string;
  content: unknown;
}

const REPORTS = Symbol('reports');
const MAX_REPORTS = 1000;

/** The last `MAX_REPORTS` reports, latest first. */
export const reportsOf = (bank: Bank) => bank.moduleState(REPORTS, (): Report[] => []);

function keep(bank: Bank, kind: string, content: unknown): void {
  const all = reportsOf(bank);
  all.unshift({ at: bank.now(), kind, content });
  all.length = Math.min(all.length, MAX_REPORTS);
}

const MONITORING = /^x-(monitoring-|operationdetail)/;

/** Records the headers that say to which step of which operation a request belongs. */
export function noteMonitoring({ headers }: Call, bank: Bank): void {
  const monitoringHeaders = Object.entries(headers).filter(([name]) => MONITORING.test(name));
  if (monitoringHeaders.length > 0) keep(bank, 'monitoring', Object.fromEntries(monitoringHeaders));
}

export const reports: Module = {
  open: {
    'POST /sandbox/reports/*': (call, bank) => {
      keep(bank, call.rest[0] ?? '', call.json());
      return json({});
    },
  },
};
