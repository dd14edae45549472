import { BankFailure } from '../../../Models/bank';
import { repaymentPlan } from './repaymentPlan';

const answered = { data: {}, failure: undefined };
const refused = (code: string) => ({
  data: undefined,
  failure: new BankFailure('refused', { returnCodeList: [code] }),
});
const state = (statoClassico: object) => ({ statoClassico });

test.each([
  [
    'an option to change instalments wins over the loan’s other marks',
    true,
    { evoluto: true },
    answered,
    'Flessibile con cambio e/o salto rata',
  ],
  ['an option is ignored if the contract doesn’t allow changes', false, { maxirata: true }, answered, 'Maxirata'],
  [
    'without an option, "evoluto" wins over "maxirata"',
    true,
    { evoluto: true, maxirata: true },
    { data: null, failure: undefined },
    'Rata Variabile',
  ],
  ['a loan without any mark', false, {}, answered, 'Rata Fissa'],
  ['the bank refuses with the code for fixed instalments', true, { evoluto: true }, refused('99'), 'Rata Fissa'],
  ['any other refusal leaves the plan unknown', true, { evoluto: true }, refused('12'), undefined],
])('%s', (_, praticaEvasta, classico, option, plan) => {
  expect(repaymentPlan({ praticaEvasta, state: state(classico), option })).toBe(plan);
});
