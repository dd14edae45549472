import { BankFailure } from '../../../Models/bank';
import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import type { Correlated, Operation } from '../../../Services/operations';
import { dataOf, renewReads } from '../../../Services/reads';
import type { ReadKey } from '../../../Services/reads';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { getInfoIbanSepa } from '../../../Utils/validation';
import { requestBody, signerOf } from './bodies';
import type { Holder, RequestRecord, TransferRequest } from './bodies';

export const requestsKey = ({ dossierNumber }: BankAccount): ReadKey => ['ulvesta', dossierNumber];

/** Those that are still being written are finished on paper. */
const LISTED = ['Completata', 'In esecuzione', 'Rifiutata'];

interface ListAnswer {
  messageResponse?: { code?: string | null; description?: string | null } | null;
  outputData?: RequestRecord[] | null;
}

/** The customer's own requests for this account. Who has no number at the bank has none, nor has an account of others. */
export async function getRequests(account: BankAccount, ndg?: string | null): Promise<RequestRecord[] | undefined> {
  if (!ndg || !account.dossierNumber) return [];
  const data = dataOf(
    await callChannelPlainService<ListAnswer>('GET', 'Portabilities', { query: { iban: account.iban_enc } }),
  );
  if (data === undefined) return undefined;
  const { code, description } = data?.messageResponse ?? {};
  if (code !== 'OK') throw new BankFailure('refused', { returnDescList: description ? [description] : [] });
  return (data?.outputData ?? []).filter(
    ({ zynerIBAN, principalNdg, dossierStatus }) =>
      zynerIBAN === account.iban && principalNdg === ndg && LISTED.includes(dossierStatus ?? ''),
  );
}

export async function getRequest({ dossierId_enc }: RequestRecord): Promise<RequestRecord | null | undefined> {
  const data = dataOf(
    await callChannelPlainService<{ outputData?: RequestRecord | null }>('GET', 'Portabilities', {
      pathParts: [dossierId_enc ?? ''],
    }),
  );
  return data === undefined ? undefined : (data?.outputData ?? null);
}

/** Has the bank look who else holds the account. Nothing waits for it. */
export const getHolders = ({ iban_enc }: BankAccount): Promise<unknown> =>
  callChannelPlainService('GET', 'PortabilitiesHolders', { query: { iban: iban_enc } });

/** The signed contract where there is one, else what is to be signed. */
export const contractOf = ({ documentNumber, documentNumber_enc, dossierId_enc }: RequestRecord) =>
  documentNumber
    ? { channel: 'PortabilitiesDownload' as const, pathParts: [documentNumber_enc ?? ''], name: 'contract' }
    : { channel: 'PortabilitiesPrints' as const, query: { dossierId: dossierId_enc }, name: 'contract' };

export const requestKey = (request: RequestRecord | undefined): ReadKey => ['ulvestaRequest', request?.dossierId];

const renew = ({ account }: { account: BankAccount }) => renewReads(requestsKey(account));

/** The request itself has changed as well: taken up again, it must not be the old one. */
const renewWith = (account: BankAccount, request: RequestRecord | undefined) =>
  renewReads(requestsKey(account), ...(request ? [requestKey(request)] : []));

/** Puts a request aside, to be finished another day. */
export const suspension: Operation<TransferRequest> = {
  kind: 'ulvestaSuspension',
  confirmedBy: 'tap',
  execute: ({ input }) => {
    const body = { inputData: requestBody(input) };
    return input.resumed
      ? callChannelPlainService('PUT', 'Portabilities', { body })
      : callChannelPlainService('POST', 'PortabilitiesCreations', { body });
  },
  refresh: ({ account, resumed }) => renewWith(account, resumed),
};

export const deletion: Operation<{ account: BankAccount; request: RequestRecord }> = {
  kind: 'ulvestaDeletion',
  isRepeatable: true,
  confirmedBy: 'tap',
  execute: ({ input: { request } }) =>
    callChannelPlainService('DELETE', 'Portabilities', { pathParts: [request.dossierId_enc ?? ''] }),
  refresh: renew,
};

/** A request of the customer's own, or one that waits for them as well (`cosigned`). */
type Signing = TransferRequest | { account: BankAccount; holder: Holder; cosigned: RequestRecord };

interface SavedRequest extends Correlated {
  outputData?: { dossierIdSaved?: string | null; dossierIdSaved_enc?: string | null } | null;
}

function savedBody(signing: Signing): object {
  if (!('cosigned' in signing)) return requestBody(signing);
  const { documentNumber: _, documentNumber_enc: __, ...request } = signing.cosigned;
  return { ...request, dossierStatus: 'CON', dossierId: request.dossierId_enc };
}

type SaveAnswer = NonNullable<Awaited<ReturnType<typeof save>>>;

/** Nothing can be signed that the bank hasn't given a number. */
async function save(signing: Signing) {
  const answer = await callChannelPlainService<SavedRequest>('POST', 'Portabilities', {
    body: { inputData: savedBody(signing), ...getDeviceRequestData(deviceRecord()) },
  });
  if (answer && !dataOf(answer)?.outputData?.dossierIdSaved_enc) throw new BankFailure('malformed');
  return answer;
}

const answers = new WeakMap<object, SaveAnswer>();

/**
 * The bank makes a new request of each that is saved. So one in which nothing has changed is saved once, whether the
 * customer reads its contract first or has to type their password again.
 */
async function saveOnce(signing: Signing) {
  if ('cosigned' in signing) return save(signing);
  const known = answers.get(signing.record);
  if (known) return known;
  const answer = await save(signing);
  if (answer) answers.set(signing.record, answer);
  return answer;
}

/** Saves the request, and has the customer sign its contract. */
export const signature: Operation<Signing, SavedRequest> = {
  kind: 'ulvestaSignature',
  confirmedBy: 'signature',
  prepare: saveOnce,
  signs: ({ input: { account } }) => ({ a: getInfoIbanSepa(account.iban).accountNumber }),
  execute: ({ input: { holder }, prepared, correlationId }, { headers, security }) => {
    const dossierId = prepared.outputData?.dossierIdSaved_enc ?? '';
    return callChannelPlainService('POST', 'Portabilities', {
      pathParts: [dossierId],
      headers,
      body: {
        correlationId,
        inputData: { dossierId: { dossierId }, signers: signerOf(holder) },
        outputData: { dossierIdSaved: dossierId },
        security,
      },
    });
  },
  refresh: (signing) => renewWith(signing.account, 'cosigned' in signing ? signing.cosigned : signing.resumed),
};
