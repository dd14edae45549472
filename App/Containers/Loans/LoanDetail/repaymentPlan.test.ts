import { BankFailure } from '../../../Models/bank';
import { repaymentPlan } from './repaymentPlan';

const answered = { data: {}, failure: undefined };
const refused = (code: string) => ({
  data: undefined,
  failure: new BankFailure('refused', { returnCodeList: [code] }),
});
const state = (statoClassico: object) => ({ statoClassico });

test.each([
  ['the option counts before all else', true, { evoluto: true }, answered, 'Flessibile con cambio e/o salto rata'],
  ['an option that the contract doesn’t know', false, { maxirata: true }, answered, 'Maxirata'],
  ['no option', true, { evoluto: true, maxirata: true }, { data: null, failure: undefined }, 'Rata Variabile'],
  ['nothing particular', false, {}, answered, 'Rata Fissa'],
  ['a fixed instalment', true, { evoluto: true }, refused('99'), 'Rata Fissa'],
  ['any other refusal says nothing', true, { evoluto: true }, refused('12'), undefined],
])('%s', (_, praticaEvasta, classico, option, plan) => {
  expect(repaymentPlan({ praticaEvasta, state: state(classico), option })).toBe(plan);
});
