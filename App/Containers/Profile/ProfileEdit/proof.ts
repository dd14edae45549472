import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import type { PickedFile } from '../../../Services/files';
import { withLoader } from '../../../Services/loader';
import { monitor } from '../../../Services/monitoring';
import type { PageName } from '../../../Services/tracking';
import { uploadDocument } from '../../../Services/uploadDocument';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';

const personalData = monitor('HB_TRASV', 'dati_anagrafici');
const otp = monitor('HB_TRASV', 'otp');

const tags = {
  residence: () => personalData.first('upload_residenza'),
  usa: () => personalData.first('upload_residenza_usa'),
  identity: () => otp.first('upload_documento'),
};

interface Proof {
  file: PickedFile;
  /** The archive's code for the type of document. */
  documentType: string;
  of: keyof typeof tags;
  /** The log entry for a failed upload. */
  log: string;
  at: { page: PageName; step_number: number; step_name: string };
}

/**
 * Uploads a document that proves a change, and resolves to its name in the archive. If the upload fails, shows a
 * message and resolves to undefined.
 */
export async function sendProof({ file, documentType, of, log, at }: Proof): Promise<string | undefined> {
  const state = store.getState();
  const owner = {
    customerIdentifier: userSelectors.getCustomerIdentifier(state),
    customerNdg: userSelectors.getNdg(state),
  };
  try {
    return await withLoader(uploadDocument(file, { documentType, ...owner }, tags[of]()));
  } catch (failure) {
    const message = getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA);
    showMessage('error', message);
    reportFailure(failure, { log, at, message });
    return undefined;
  }
}
