import { BankFailure } from '../../../Models/bank';
import { messageFor, offerMessage, pageFor } from './problems';

const refusal = (errorCode: string, errorDescription = '') =>
  new BankFailure('refused', { errors: [{ errorCode, errorDescription }] });

const problem = (kind: 'unprepared' | 'refused' | 'wrongProof', code: string, description = '') => ({
  kind,
  code,
  description,
  failure: refusal(code, description),
});

const busy = 'Qualcosa è andato storto, riprova in un secondo momento.';

test.each([
  ['unprepared', 'F001', 'Not enough money', 'Saldo insufficiente.'],
  ['unprepared', 'F001', 'Something else', "L'operazione non è andata a buon fine"],
  ['unprepared', '0341', 'SOAP Fault', busy],
  ['unprepared', '0347', 'TIBCO-BW-BINDING-SOAP-555030', busy],
  ['refused', '0342', '', busy],
  ['refused', 'X', 'SOAP Fault OTPAuthorization_Verify_Direct', busy],
  ['refused', 'X', '', "L'operazione non è andata a buon fine"],
  ['refused', '', '', "L'operazione non è andata a buon fine"],
  ['wrongProof', 'F9014', '', undefined],
] as const)('%s with %s %s', (kind, code, description, message) => {
  expect(messageFor(problem(kind, code, description), false)).toBe(message);
});

test.each(['unprepared', 'refused'] as const)(
  'the message for a refused change (%s) says that the booked transfer is unchanged',
  (kind) => {
    expect(messageFor(problem(kind, 'X'), true)).toBe('Non siamo riusciti a modificare il bonifico: resta com’è.');
  },
);

test.each([
  ['unprepared', '029FAFA9999', 'ISTANTANEO', 'otherMethod'],
  ['unprepared', '029FAFA9999', 'URGENTE', undefined],
  ['unprepared', '015GTTMO_001', 'ORDINARIO', 'unknown'],
  ['refused', '030FA0003', 'ISTANTANEO', 'limit'],
  ['refused', 'F001', 'ISTANTANEO', undefined],
] as const)('%s with %s, %s, leads to %s', (kind, code, method, page) => {
  expect(pageFor(problem(kind, code), method)).toBe(page);
});

test.each([
  ['BF010', 'Error: recipient IBAN is not SEPA, is not valid for SEPA Transfer', "L'IBAN inserito non è SEPA."],
  ['BF010', '', 'Non siamo riusciti a verificare se puoi pagare a rate. Controlla i dati e riprova.'],
  ['021VEV0001', '', "L'operazione non è andata a buon fine. Il conto del beneficiario non è corretto"],
])('the message if the check for instalments is refused with %s %s', (code, description, message) => {
  expect(offerMessage(refusal(code, description))).toBe(message);
});
