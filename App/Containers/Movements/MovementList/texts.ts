import { fromContent } from '../../../Utils/contentText';
import { texts as shared } from '../texts';

export const texts = {
  latest: 'I più recenti',
  title: fromContent(0, 'Lista movimenti'),
  balance: 'Saldo disponibile',
  grantedCredit: 'Fido concesso',
  statements: 'Estratto conto e documenti',
  chart: {
    title: 'Grafico entrate e uscite',
    period: 'Ultimi 30 giorni',
    income: 'Entrate',
    expense: 'Uscite',
    difference: 'Differenza',
  },
  repayments: {
    title: fromContent(0, 'Rimborsi e rate'),
    titleOfAll: fromContent(1, shared.allRepayments),
    latest: 'I tuoi rimborsi',
    all: 'Rimborsi',
    nextInstalment: 'Totale prossima rata',
    instalment: 'Importo\nrateale',
    mode: 'Modalità\ndi rimborso',
    fromAccount: 'Addebito su c/c',
    bySlip: 'Bollettino',
    change: 'Modifica',
  },
  loan: {
    instalment: 'Importo rata',
    nextInstalment: 'Prossima rata',
    expiry: 'Scadenza',
    mode: 'Modalità di rimborso',
    flexibleOptions: 'Gestisci opzioni flessibili',
  },
};
