import { settings } from '../../../../Utils/settings';

const noTransfer =
  '<p><b>È importante che tu non effettui in autonomia un bonifico a nostro favore, perché questo potrebbe creare problemi nella chiusura della tua pratica.</b></p>';

export const texts = {
  atBranch:
    'Se vuoi estinguere il prestito, devi contattare il Centro Clienti Zynera più vicino per avere il conteggio estintivo corretto e le istruzioni su come procedere per la chiusura.',
  byPhone: `<p>Contattaci per avere conferma dell'importo e le indicazioni per estinguere il tuo prestito.</p>${noTransfer}`,
  byPhoneLater: `<p>Per avere conferma dell'importo e le indicazioni per estinguere il tuo prestito, contattaci al numero ${settings.customerServiceNumber}, dal Lunedì al Sabato 9:00-22:00</p>${noTransfer}`,
};
