import { settings } from '../../../Utils/settings';
import { linkedIbanProblem } from './linkedIban';

const current = 'IT60X0542811101000000123456';

test.each([
  ['IT70I0599911101123752705542', undefined],
  ['DE02120300000000202051', undefined],
  ['IT70I05999', 'Formato IBAN non valido.'],
  [current, 'Il nuovo IBAN deve essere diverso da quello attuale'],
  [
    `IT70I${settings.OWN_ABI_CODE}11101123752705542`,
    'Non è possibile collegare il tuo Conto Deposito al Conto Corrente inserito',
  ],
  ['IT70I0100003245123752705542', 'Formato IBAN non valido.'],
  ['SM70I0100003245123752705542', 'Il valore inserito nel campo IBAN/Numero conto non è corretto.'],
])('%s', (iban, problem) => {
  expect(linkedIbanProblem(iban, current.toLowerCase())).toBe(problem);
});
