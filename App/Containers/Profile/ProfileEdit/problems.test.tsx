import { startBank } from '../../../../Tests/bank';
import '../../../../Tests/render';
import { BankFailure } from '../../../Models/bank';
import { DEFAULT_MESSAGE } from '../../../Services/errorTexts';
import { problemOf } from '../../../Services/operations/problem';
import { addressesEdit } from '../Addresses/addressesEdit';
import { identityDocumentEdit } from '../IdentityDocument/identityDocumentEdit';
import { jobInfoEdit } from '../JobInfo/jobInfoEdit';
import { maritalStatusEdit } from '../MaritalStatus/maritalStatusEdit';
import { sonsNumberEdit } from '../ChildrenCount/sonsNumberEdit';
import { usaResidencyEdit } from '../UsaResidency/usaResidencyEdit';
import { analyticsTextFor, messageFor } from './problems';

startBank();

const edits = {
  indirizzi: addressesEdit,
  documento: identityDocumentEdit,
  lavoro: jobInfoEdit,
  'stato civile': maritalStatusEdit,
  figli: sonsNumberEdit,
  USA: usaResidencyEdit,
};

const missing = (section: string) =>
  `Per completare l'operazione devi prima inserire tutti i campi mancanti nella sezione ${section}`;

/** `messageFor` returns undefined in these cases: the customer sees the message that all operations share. */
const SHARED = undefined;

test.each<[keyof typeof edits, string, string | undefined, string]>([
  ['indirizzi', '006FAF9014 PASSWORD_INVALID', SHARED, DEFAULT_MESSAGE],
  ['indirizzi', '005VE0129', missing('I tuoi indirizzi'), DEFAULT_MESSAGE],
  ['USA', '005VE0129', DEFAULT_MESSAGE, DEFAULT_MESSAGE],
  ['lavoro', '006FAF9014', SHARED, 'Password errata!'],
  ['stato civile', '006FAF9014', DEFAULT_MESSAGE, 'Password errata!'],
  ['stato civile', '005VE0129', missing('Stato civile'), missing('Stato civile')],
  ['figli', '005GT0154', `005GT0154 - ${DEFAULT_MESSAGE}`, DEFAULT_MESSAGE],
  ['documento', '006FAF9014 PASSWORD_INVALID', SHARED, DEFAULT_MESSAGE],
  ['documento', '006FAF9014', DEFAULT_MESSAGE, DEFAULT_MESSAGE],
])('%s, refused with "%s", shows "%s" and reports "%s" to analytics', (name, error, message, note) => {
  const [errorCode, errorDescription] = error.split(' ');
  const failure = new BankFailure('refused', { errors: [{ errorCode, errorDescription }] });
  const problem = problemOf({ kind: 'refused', failure })!;
  expect(messageFor(edits[name], problem)).toBe(message);
  expect(analyticsTextFor(edits[name], { ...problem, message: message ?? '' })).toBe(note);
});
