import type { PraticaSmall } from '../../../Models/customer';
import type { BankPdf } from '../../../Services/bankPdf';
import { callService } from '../../../Services/Http';
import type { Operation } from '../../../Services/operations';
import { firstOf } from '../../../Services/reads';

/** What stands on a slip, and what the service that prints it wants to be told. */
export interface Slip {
  tipoBollettino?: string | null;
  numeroCliente?: string | null;
  contoCorrente?: string | null;
  urlParamsStampaBollettino?: string | null;
}

/** Cents travel as text. */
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

/** Sends the code that a tobacconist takes a payment by. */
export const codelineMessage: Operation<Codeline> = {
  kind: 'codelineMessage',
  confirmedBy: 'tap',
  execute: ({ input: { idPratica, cents, phone } }) =>
    callService('SendSmsCodeline', { idPratica, importo: String(cents), cellulare: phone }),
  isRepeatable: true,
  refresh: null,
};
