import { openPdf } from '../../../Services/bankPdf';
import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';

export interface PolicyDocument {
  /** A key of `DocumentTitle`. */
  documentType?: string | null;
  insertionDate?: number | string | null;
  /** Enciphered. */
  documentIdentifier_enc?: string | null;
}

/** What the bank keeps of the policy. */
export async function preparePageDocuments(): Promise<PolicyDocument[] | undefined> {
  const answer = await callChannelPlainService<{ docList?: PolicyDocument[] | null }>('POST', 'PreparePageDocuments', {
    body: {},
  });
  const data = dataOf(answer);
  return data === undefined ? undefined : (data?.docList ?? []);
}

/** Bank customers have a profile of their own at the digital bank. */
function fiscalCodeOfCustomer(): string | null | undefined {
  const state = store.getState();
  return userSelectors.getIsBancario(state)
    ? userSelectors.getCodiceFiscaleBD(state)
    : userSelectors.getBauPersona(state)?.codiceFiscale;
}

// Each says whether it was done: it was not when the session has expired, and then the login has taken over.

/** Has the bank make a copy of the contract, and shows it. */
export async function openContract(dossierNumber: string | null | undefined): Promise<boolean> {
  const query = { alias: 'CONTRACT_TEMPLATE', dossierNumber, fiscalCode: fiscalCodeOfCustomer() };
  if (dataOf(await callChannelPlainService('GET', 'PrintData', { query })) === undefined) return false;
  await openPdf({ channel: 'Prints', query, name: 'Contratto di polizza' });
  return true;
}

export async function openDocument({ documentIdentifier_enc }: PolicyDocument, name: string): Promise<boolean> {
  await openPdf({ channel: 'Documents', pathParts: [documentIdentifier_enc ?? ''], name });
  return true;
}
