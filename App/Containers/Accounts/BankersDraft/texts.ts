export const texts = {
  intro: {
    back: 'Indietro',
    title: 'Assegno circolare',
    text: "Scegli l'importo e prenota subito il tuo assegno. Te lo invieremo per posta raccomandata all'indirizzo da te fornito.",
    button: 'Prenota assegno circolare',
  },
  payee: {
    title: "Inserisci i dati dell'intestatario",
    back: 'Assegno circolare',
    next: 'Avanti',
    field: 'Intestato a',
    missing: 'Inserisci intestatario',
    invalid: 'Intestatario non valido',
  },
  amount: {
    title: "Inserisci l'importo",
    back: "Inserisci i dati dell'intestatario",
    next: 'Avanti',
    field: 'Importo assegno circolare (€)',
    balance: 'Saldo disponibile',
  },
  address: {
    title: "Scegli l'indirizzo di spedizione",
    back: "Inserisci l'importo",
    next: 'Avanti',
    text: "Scegli l'indirizzo",
  },
  recap: {
    title: 'Riepilogo',
    back: "Inserisci l'importo",
    next: 'Conferma con PASSWORD',
    payee: 'Intestato a',
    amount: 'Importo',
    fees: 'Commissioni',
    day: 'Data di emissione',
    address: 'Indirizzo di spedizione',
  },
  done: {
    title: 'Hai richiesto il tuo assegno!',
    text: "Ti invieremo l'assegno all'indirizzo indicato",
    button: 'Torna a Servizi e impostazioni',
  },
  cancelDrawer: {
    title: 'Abbandona Assegno circolare ',
    text: "Annullando l'Assegno circolare perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare l'assegno circolare?",
  },
};
