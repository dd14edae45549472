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
  /** Its name for analytics. */
  reportedAs?: string | null;
  /** Finds the file. Missing for documents that have moved to another archive: the app can't open them. */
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

/** Of an account, or of the credit line that came with it, by its enciphered number. */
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
  // It may bring a list and errors at once: then the errors count.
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
        isLabelled: true,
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
  /** In the archive of before. */
  vecchioPapyrus?: boolean | null;
  idDelDocumento?: string | null;
}

/** Where the archive has a document. */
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
    // On the bank's own address, whatever the text begins with.
    servlet: `/${detail.urlPdfPapyrus.replace(/^\/+/, '')}`,
    fields: { id: detail.idDelDocumento ?? '' },
    name: detail.tipoDocumento ?? tipoDocumento ?? '',
  };
}

/** Of a card, a loan or a line: the servlets want the whole record back. */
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
