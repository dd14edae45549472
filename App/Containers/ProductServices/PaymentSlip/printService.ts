import type { PraticaSmall } from '../../../Models/customer';
import type { BankPdf } from '../../../Services/bankPdf';
import { callService } from '../../../Services/Http';
import type { Operation } from '../../../Services/operations';
import { firstOf } from '../../../Services/reads';

/** The data of a payment slip. `urlParamsStampaBollettino` is the query for the service that creates the PDF. */
export interface Slip {
  tipoBollettino?: string | null;
  numeroCliente?: string | null;
  contoCorrente?: string | null;
  urlParamsStampaBollettino?: string | null;
}

export const getSlip = async (praticaSelezionata: PraticaSmall, cents: number): Promise<Slip | null | undefined> =>
  firstOf(await callService<Slip[]>('GetDatasBulletinToPrint', { praticaSelezionata, importo: String(cents) }));

export const slipPdf = ({ urlParamsStampaBollettino: query }: Slip, idPratica: string): BankPdf => ({
  servlet: `/clienti/ContrattiAreaClientiWAR/BollettinoPostaleServlet?${(query ?? '').replaceAll(' ', '%20')}`,
  name: `bollettinoPostale_${idPratica}`,
});

interface Codeline {
  idPratica: string;
  cents: number;
  phone: string;
}

/** Sends an SMS with the code for paying at a tobacconist's. */
export const codelineMessage: Operation<Codeline> = {
  kind: 'codelineMessage',
  confirmedBy: 'tap',
  execute: ({ input: { idPratica, cents, phone } }) =>
    callService('SendSmsCodeline', { idPratica, importo: String(cents), cellulare: phone }),
  isRepeatable: true,
  refresh: null,
};
