import assert from 'node:assert/strict';
import type { Bank } from '../Sandbox/bank';
import { reportsOf } from '../Sandbox/services/reports';
import { logsOf } from '../Sandbox/services/startup';

/** What only the customers, their phones and the bank may know. */
const secretsOf = ({ customers, outbox }: Bank): string[] => [
  ...customers.flatMap(({ password, clientKeys, tokens }) => [
    password,
    // As it travels.
    btoa(password).replaceAll('=', ''),
    ...clientKeys,
    ...tokens.map(({ seed }) => seed),
  ]),
  ...outbox.flatMap(({ code }) => code ?? []),
];

/** Fails when the app has told one to its log, to the maker of an SDK, or to whoever reads addresses. */
export function assertNothingToldOf(bank: Bank, addresses: string[]): void {
  const secret = new RegExp(`\\b(${secretsOf(bank).join('|')})\\b`);
  const told = [...logsOf(bank), ...reportsOf(bank), ...addresses].filter((one) => secret.test(JSON.stringify(one)));
  assert.deepEqual(told, [], 'a secret was told');
}
