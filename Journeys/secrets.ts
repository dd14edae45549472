import assert from 'node:assert/strict';
import type { Bank } from '../Sandbox/bank';
import { reportsOf } from '../Sandbox/services/reports';
import { logsOf } from '../Sandbox/services/startup';

const secretsOf = ({ customers, outbox }: Bank): string[] => [
  ...customers.flatMap(({ password, clientKeys, tokens }) => [
    password,
    // The app sends passwords in Base64.
    btoa(password).replaceAll('=', ''),
    ...clientKeys,
    ...tokens.map(({ seed }) => seed),
  ]),
  ...outbox.flatMap(({ code }) => code ?? []),
];

/** Fails if the app has put a customer's secret into its log, an analytics or crash report, or a request's URL. */
export function assertNoSecretSent(bank: Bank, addresses: string[]): void {
  const secret = new RegExp(`\\b(${secretsOf(bank).join('|')})\\b`);
  const leaks = [...logsOf(bank), ...reportsOf(bank), ...addresses].filter((one) => secret.test(JSON.stringify(one)));
  assert.deepEqual(leaks, [], 'the app has sent a secret');
}
