import type { Fault } from '../../../Sandbox/bank';
import { lastCode, logIn, startBank } from '../../../Tests/bank';
import '../../../Tests/render';
import { callService } from '../Http';
import type { Operation } from './operation';
import { problemOf } from './problem';
import { byServletCode } from './servletCode';
import { startRun } from './startRun';

const bank = startBank();

const pinRequest: Operation<string, unknown> = {
  kind: 'pinRequest',
  ...byServletCode('RequestPin'),
  execute: ({ input: idPratica }) => callService('RequestPin', { praticaSelezionata: { idPratica } }),
  refresh: null,
};

test.each<[string, Fault, string]>([
  ['refuses the code, with any error code', { kind: 'error', status: 200, body: 'no' }, 'wrongProof'],
  ['doesn’t answer', { kind: 'lost', acts: false }, 'refused'],
  ['has a server error', { kind: 'error' }, 'refused'],
])(
  'if the check of an SMS code %s, nothing is executed, and the order can be confirmed again',
  async (_, fault, kind) => {
    const { lines } = await logIn(bank, 'ivo.marchi');
    const run = startRun(pinRequest);
    run.subscribe(() => {});
    await run.prepare(lines[0]?.dossierNumber ?? '');
    const code = { confirmationCode: lastCode(bank) };
    bank.faults = [{ ...fault, path: 'VerificaOTPServlet', times: 1 }];
    expect(problemOf(await run.confirmWith(code), 'code')?.kind).toBe(kind);
    expect((await run.confirmWith(code)).kind).toBe('done');
  },
);
