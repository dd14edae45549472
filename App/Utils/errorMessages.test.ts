import { BankFailure } from '../Models/bank';
import { findErrorMessage, getErrorDescription, getErrorMessage } from './errorMessagesByCode';

const refused = "L'operazione non è andata a buon fine";

it.each([
  ['007GT0131', refused],
  ['006FAF9014', `${refused}. La password inserita non è corretta`],
  ['009GT0014', `${refused}. Controlla il numero di telefono abilitato`],
  ['018FAF9015', `${refused}. Controlla il numero abilitato nella sezione profilo`],
  ['V0001', 'CIN IBAN errato'],
  ['v0001', undefined],
  ['La password precedente che hai inserito non Ã¨ corretta', 'La password precedente che hai inserito non è corretta'],
  ['La password precedente che hai inserito non è corretta', undefined],
  ['constructor', undefined],
  ['', undefined],
  [undefined, undefined],
])('the code "%s" has the message "%s"', (code, message) => expect(findErrorMessage(code)).toBe(message));

it('has messages for exactly 583 codes of the payment gateway', () => {
  const families: [string, number][] = [
    ['GT', 4],
    ['GTV', 3],
    ['GTF', 3],
    ['GTG', 3],
    ['FA', 4],
    ['FAF', 3],
    ['FAF', 4],
    ['VEV', 3],
  ];
  let count = 0;
  for (let service = 0; service < 25; service += 1) {
    for (const [family, digits] of families) {
      for (let number = 0; number < 10 ** digits; number += 1) {
        const code = String(service).padStart(3, '0') + family + String(number).padStart(digits, '0');
        if (findErrorMessage(code)) count += 1;
      }
    }
  }
  // This code has the gateway's format, but belongs to another service.
  expect(findErrorMessage('002GT0108')).toBe('Timeout API.');
  expect(count - 1).toBe(583);
});

it("returns the bank's message for a failed call, or else the screen's own text", () => {
  const channel = new BankFailure('refused', { errors: [{ errorCode: 'BF010', errorDescription: 'IBAN estero' }] });
  const servlet = new BankFailure('refused', { returnDescList: ['appjson.servizi.otp.otpnonvalido'] });
  expect(getErrorMessage(channel)).toBe('Conto destinatario estero');
  expect(getErrorDescription(channel)).toBe('IBAN estero');
  expect(getErrorMessage(servlet)).toBe("L'OTP che hai inserito non è corretto");
  expect(getErrorMessage(new BankFailure('noAnswer'), 'Riprova')).toBe('Riprova');
  expect(getErrorMessage(new TypeError('x'))).toBe('Non è stato possibile procedere con l’operazione richiesta');
});
