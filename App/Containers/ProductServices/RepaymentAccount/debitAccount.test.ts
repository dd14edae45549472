import { settings } from '../../../Utils/settings';
import { debitIbanProblem, knownVerdict } from './debitAccount';

const own = `IT60X${settings.OWN_ABI_CODE}11101000000123456`;
const elsewhere = 'IT60X0542811101000000123456';
const known = { own: [own], debited: 'it60x0542811101000000999999' };

test.each([
  ['', 'Il campo non è valorizzato'],
  [elsewhere, undefined],
  [elsewhere.slice(0, -1), expect.stringContaining('valido, a te intestato')],
  // Upper and lower case don't matter: this is the account that is already debited.
  ['IT60X0542811101000000999999', "Iban non valido. L'addebito avviene già su questo Iban"],
  [own, undefined],
  [`${own.slice(0, -1)}7`, 'IBAN non valido'],
  ['DE89370400440532013000', undefined],
  ['12345', expect.stringContaining('valido, a te intestato')],
])('the IBAN "%s" gets the right message', (iban, problem) => expect(debitIbanProblem(iban, known)).toEqual(problem));

test('only accounts at other Italian banks need to be checked', () =>
  expect([own, elsewhere, 'DE89370400440532013000'].map(knownVerdict)).toEqual(['OK', undefined, 'NA']));
