import { BankFailure } from '../../../Models/bank';
import { messageFor, trackedText } from './problems';

const usual = "L'operazione non è andata a buon fine";
const busy = 'Qualcosa è andato storto, riprova in un secondo momento.';
const unverified = 'SOAP Fault OTPAuthorization_Verify_Direct';
const isSepa = "L'IBAN del beneficiario appartiene all'area SEPA, utilizza il servizio Bonifico SEPA.";

test.each([
  ['taxRelief', 'unprepared', 'F001', 'Not enough money', 'Saldo disponibile insufficiente.'],
  ['taxRelief', 'unprepared', '0400', 'IBAN does not start with IT or SM', "L'IBAN non inizia con IT o SM."],
  ['taxRelief', 'unprepared', 'F969', 'whatever', 'Formato IBAN non valido.'],
  ['taxRelief', 'refused', '0342', 'whatever', usual],
  ['taxRelief', 'refused', '0342', unverified, busy],
  ['taxRelief', 'refused', '014VE0378', '', `${usual}. La data inserita non è corretta`],
  ['standingOrder', 'unprepared', 'F001', 'Not enough money', usual],
  ['standingOrder', 'refused', '0342', 'whatever', busy],
  ['extraSepa', 'unprepared', 'BF003', 'Not ExtraSEPA Iban', isSepa],
  ['extraSepa', 'refused', 'X', unverified, busy],
  ['extraSepa', 'wrongProof', '016FAF9011', 'Authentication failed', 'OTP Errato!'],
  ['extraSepa', 'wrongProof', 'F9014', '', undefined],
  ['sepa', 'unprepared', 'F001', 'Not enough money', 'Saldo insufficiente.'],
] as const)('%s, %s with %s %s', (kind, why, code, description, message) => {
  const failure = new BankFailure('refused', { errors: [{ errorCode: code, errorDescription: description }] });
  expect(messageFor(kind, { kind: why, code, description, failure }, false)).toBe(message);
});

test.each(['sepa', 'taxRelief', 'standingOrder'] as const)(
  'the message for a refused change of a %s says that the booked transfer is unchanged',
  (kind) => {
    const failure = new BankFailure('refused', { errors: [{ errorCode: 'X' }] });
    expect(messageFor(kind, { kind: 'refused', code: 'X', description: '', failure }, true)).toBe(
      'Non siamo riusciti a modificare il bonifico: resta com’è.',
    );
  },
);

test('the text for analytics depends only on the error code', () => {
  expect(trackedText('taxRelief', { kind: 'refused', code: '0342' })).toBe(busy);
  expect(trackedText('extraSepa', { kind: 'refused', code: '' })).toBeUndefined();
});
