export const texts = {
  intro: {
    back: 'Indietro',
    title: 'Accredito stipendio o pensione',
    text: "Genera il modulo da consegare al tuo datore di lavoro o all'INPS per chiedere l'accredito dello stipendio o della pensione sul tuo conto corrente",
    button: 'Genera modulo',
  },
  choice: { title: 'Scegli il modulo', back: 'Accredito stipendio o pensione', next: 'Genera modulo' },
  download: { title: 'Scarica il modulo', back: 'Accredito stipendio o pensione', next: 'Scarica modulo' },
  salary: {
    name: 'Modulo stipendio',
    text: "Scarica e salva il PDF per richiedere l'accredito dello stipendio sul tuo conto corrente.",
  },
  pension: {
    name: 'Modulo pensione',
    text: "Scarica e salva il PDF per richiedere l'accredito della pensione sul tuo conto corrente.",
  },
  done: 'Operazione Completata',
  refused: "Non è stato possibile procedere con l'operazione richiesta",
  failed: 'Si è verificato un errore nel download del file',
  cancelDrawer: {
    title: 'Abbandona accredito stipendio o pensione ',
    text: "Annullando l'accredito dello stipendio/pensione perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare l'accredito dello stipendio/pensione?",
  },
};
