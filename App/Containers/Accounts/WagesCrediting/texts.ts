import { fromContent } from '../../../Utils/contentText';

export const texts = {
  intro: {
    back: 'Indietro',
    title: fromContent(0, 'Accredito stipendio o pensione'),
    text: fromContent(
      0,
      "Genera il modulo da consegnare al tuo datore di lavoro o all'INPS per chiedere l'accredito dello stipendio o della pensione sul tuo conto corrente",
      'note',
    ),
    button: 'Genera modulo',
  },
  choice: { title: fromContent(1, 'Scegli il modulo'), next: 'Genera modulo' },
  download: {
    title: fromContent(2, 'Scarica il modulo'),
    back: fromContent(1, 'Accredito stipendio o pensione'),
    next: 'Scarica modulo',
  },
  salary: {
    name: 'Modulo stipendio',
    text: fromContent(
      2,
      "Scarica e salva il PDF per richiedere l'accredito dello stipendio sul tuo conto corrente.",
      'note2',
    ),
  },
  pension: {
    name: 'Modulo pensione',
    text: fromContent(
      2,
      "Scarica e salva il PDF per richiedere l'accredito della pensione sul tuo conto corrente.",
      'note1',
    ),
  },
  done: fromContent(3, 'Operazione Completata'),
  refused: "Non è stato possibile procedere con l'operazione richiesta",
  failed: 'Si è verificato un errore nel download del file',
  cancelDrawer: {
    title: 'Abbandona accredito stipendio o pensione ',
    text: "Annullando l'accredito dello stipendio/pensione perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare l'accredito dello stipendio/pensione?",
  },
};
