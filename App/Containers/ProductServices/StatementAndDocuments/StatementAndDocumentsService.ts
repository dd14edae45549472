import { BankFailure } from '../../../Models/bank';
import type { PraticaSmall } from '../../../Models/customer';
import type { ServletDate } from '../../../Models/loans';
import type { BankPdf } from '../../../Services/bankPdf';
import { callChannelPlainService, callService } from '../../../Services/Http';
import { dataOf, firstOf } from '../../../Services/reads';
import type { DateLike } from '../../../Utils/dates';

export interface BankDocument {
  title: string;
  date?: DateLike | null;
  /** What analytics report about the document: its type or its number. */
  reportedAs?: string | null;
  /** Finds the document's file. Missing for documents that have moved to another archive: the app can't open them. */
  find?: () => Promise<BankPdf | undefined>;
}

interface CustomerCommunication {
  documentData?: {
    docType?: string | null;
    searchDocNumber_enc?: string | null;
    searchDocNumber?: string | null;
  } | null;
  insertionDate?: DateLike | null;
  migrated?: boolean | null;
}

/** Loads the documents of an account or of the account's credit line. `dossierNumber` must be the encrypted number. */
export async function getCustomerCommunicationsBD(
  dossierNumber: string,
  customerNumber: string | null | undefined,
): Promise<BankDocument[] | undefined> {
  const ndg = customerNumber || '00000000';
  const answer = await callChannelPlainService<{ customerComunication?: CustomerCommunication[] | null }>(
    'GET',
    'CustomerCommunications',
    { query: { dossierNumber, ndg } },
  );
  // If the bank sends errors together with a list of documents, treat the answer as a failure.
  if (answer?.errors?.length) throw new BankFailure('refused', { errors: answer.errors });
  return (
    answer &&
    (dataOf(answer)?.customerComunication ?? []).map(({ documentData, insertionDate, migrated }) => {
      const { docType, searchDocNumber_enc, searchDocNumber } = documentData ?? {};
      const title = docType ?? '';
      const pathParts = [searchDocNumber_enc || searchDocNumber || ''];
      const file: BankPdf = {
        channel: 'CustomerCommunications',
        pathParts,
        query: { ndg, dossierNumber },
        hasContentType: true,
        name: title,
      };
      return { title, date: insertionDate, reportedAs: docType, find: migrated ? undefined : async () => file };
    })
  );
}

interface ComunicazioneCliente {
  tipoDocumento?: string | null;
  dataPubblicazione?: ServletDate | null;
  numeroDocReale?: string | null;
  /** The document is in the old archive. */
  vecchioPapyrus?: boolean | null;
  idDelDocumento?: string | null;
}

/** The location of a document in the bank's archive. */
interface DettaglioEstrattoConto {
  idDelDocumento?: string | null;
  urlPdfPapyrus?: string | null;
  tipoDocumento?: string | null;
}

async function findInArchive(
  praticaSelezionata: PraticaSmall,
  { vecchioPapyrus, idDelDocumento, numeroDocReale, tipoDocumento }: ComunicazioneCliente,
): Promise<BankPdf | undefined> {
  const answer = await (vecchioPapyrus
    ? callService<DettaglioEstrattoConto[]>('GetDetailStatementPapyrus', null, { query: { id: idDelDocumento } })
    : callService<DettaglioEstrattoConto[]>('GetDetailStatement', { praticaSelezionata, numeroDocReale }));
  const detail = firstOf(answer);
  if (detail === undefined) return undefined;
  if (!detail?.urlPdfPapyrus) throw new BankFailure('malformed');
  return {
    // Remove leading slashes, so that the address is always a path on the bank's own host.
    servlet: `/${detail.urlPdfPapyrus.replace(/^\/+/, '')}`,
    fields: { id: detail.idDelDocumento ?? '' },
    name: detail.tipoDocumento ?? tipoDocumento ?? '',
  };
}

/** Loads the documents of a card, loan or credit line. The servlets need the whole dossier, not only its number. */
export async function getCustomerCommunicationsBAU(dossier: PraticaSmall): Promise<BankDocument[] | undefined> {
  const answer = await callService<{ comunicazioniClienteList?: ComunicazioneCliente[] | null }[]>('GetStatements', {
    praticaSelezionata: dossier,
  });
  return (
    answer &&
    (firstOf(answer)?.comunicazioniClienteList ?? []).map((communication) => ({
      title: communication.tipoDocumento ?? '',
      date: communication.dataPubblicazione?.time,
      reportedAs: communication.numeroDocReale,
      find: () => findInArchive(dossier, communication),
    }))
  );
}
