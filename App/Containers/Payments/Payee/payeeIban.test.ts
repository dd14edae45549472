import { accountNumberProblem, payeeIbanProblem } from './payeeIban';

const bruno = 'IT60X0542811101000000123456';
const wrongForm = 'Inserisci un formato corretto';

test.each<[string, string, Parameters<typeof payeeIbanProblem>[1], string | undefined]>([
  ['an Italian IBAN', bruno, {}, undefined],
  ['an IBAN in small letters', bruno.toLowerCase(), {}, undefined],
  ['an IBAN that is too short', bruno.slice(1), {}, wrongForm],
  ['an empty text', '', {}, wrongForm],
  ['the example IBAN', 'IT89S9999999999999999999999', {}, wrongForm],
  [
    'an account of the State Treasury',
    'IT60X0100003245000000123456',
    {},
    'Non è possibile inviare bonifici su questo IBAN',
  ],
  ['the Treasury’s digits in San Marino', 'SM60X0100003245000000123456', { onlyItalian: true }, undefined],
  [
    'an own account',
    bruno,
    { own: [null, bruno.toLowerCase()] },
    'Per effettuare un trasferimento tra conti Zynera utilizza il servizio di giroconto',
  ],
  ['a German IBAN', 'DE02120300000000202051', {}, undefined],
  [
    'a German IBAN where only Italian ones are accepted',
    'DE02120300000000202051',
    { onlyItalian: true },
    'Puoi inserire solo IBAN italiani',
  ],
  ['a foreign IBAN that is too long', `DE02${'1'.repeat(31)}`, {}, wrongForm],
])('the payee’s IBAN is checked: %s', (_, iban, rules, problem) => {
  expect(payeeIbanProblem(iban, rules)).toBe(problem);
});

test.each([
  ["12-3(4).A/B,'&", undefined],
  ['àb', wrongForm],
  ['a_b', wrongForm],
  ['..', wrongForm],
  ['', wrongForm],
])('the account number "%s"', (text, problem) => {
  expect(accountNumberProblem(text)).toBe(problem);
});
