import { data, OK } from '../../../Sandbox/answers';
import type { Call } from '../../../Sandbox/bank';
import { operation as serviceFor } from '../../../Sandbox/operations';
import { lastCode, logIn, startBank } from '../../../Tests/bank';
import '../../../Tests/render';
import type { ChannelResponse } from '../../Models/bank';
import type { Operation } from './operation';
import { startRun } from './startRun';

const bank = startBank();

type Terms = NonNullable<Parameters<typeof serviceFor>[1]>;

interface Case {
  username: string;
  /** Makes them a customer of the partner bank as well. */
  isPartners?: boolean;
  /** What the service wants otherwise than most. */
  wants?: Terms;
  /** What the app has been told of that. */
  partnerHeaders?: Operation<string>['partnerHeaders'];
}

/** Gives what became of it, and the headers that went out. */
async function confirm({ username, isPartners, wants, partnerHeaders }: Case) {
  const customer = bank.find(username)!;
  if (isPartners) customer.ndgKRT = '70214436';
  await logIn(bank, username);
  const service = serviceFor<null>('Prova', { confirmedBy: 'signatureOrCode', ...wants });
  const signs = { a: 'IT60', b: '1500' };
  let sent: Record<string, string> = {};
  const operation: Operation<string, { otp: { correlationId: string } }> = {
    kind: 'operation',
    confirmedBy: 'signatureOrCode',
    prepare: async () => ({ data: { otp: { correlationId: service.prepare(bank, customer, null, signs) } } }),
    correlationId: ({ otp }) => otp.correlationId,
    signs: () => signs,
    async execute(_, { headers }) {
      sent = headers;
      const received = Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));
      const { body } = service.execute({ headers: received } as Call, bank, customer, () => data(OK));
      return JSON.parse(String(body)) as ChannelResponse;
    },
    partnerHeaders,
    refresh: null,
  };
  const run = startRun(operation);
  run.subscribe(() => {});
  const told = run.perform('');
  while (run.getState().stage !== 'asking') await new Promise((resolve) => setTimeout(resolve, 1));
  const { way } = run.getState();
  void run.submit(way === 'code' ? { confirmationCode: lastCode(bank) } : { password: 'Segreta1' });
  return [(await told)?.kind, way, ...Object.keys(sent).slice(2)];
}

const ALL = ['X-Pin', 'X-Payload', 'X-RsaSerial'] as const;

test.each<[string, Case, string[]]>([
  ['holders of an account sign', { username: 'nadia.bassi' }, ['signature']],
  ['everybody else gets a code', { username: 'ivo.marchi' }, ['code']],
  ['the partner bank sees the password', { username: 'tommaso.greco' }, ['signature', ...ALL]],
  ['or the code', { username: 'ivo.marchi', isPartners: true }, ['code', ...ALL]],
  [
    'a service may want the password alone',
    { username: 'tommaso.greco', wants: { partnerHeaders: ['x-pin'] }, partnerHeaders: ['X-Pin'] },
    ['signature', 'X-Pin'],
  ],
  [
    'or all of it from everybody',
    { username: 'nadia.bassi', wants: { partnerHeaders: 'everybody' }, partnerHeaders: 'everybody' },
    ['signature', ...ALL],
  ],
])('%s', async (_, given, expected) => expect(await confirm(given)).toEqual(['done', ...expected]));
