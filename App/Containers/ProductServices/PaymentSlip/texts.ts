import { fromContent } from '../../../Utils/contentText';

export const texts = {
  intro: {
    back: 'Indietro',
    title: fromContent(0, 'Stampa bollettino'),
    text: fromContent(
      0,
      'Puoi scegliere di rimborsare la tua rata:\n- stampando il bollettino postale precompilato\n- effettuando il pagamento in una tabaccheria abilitata con il Codeline',
      'firstParameter',
    ),
    button: 'Stampa bollettino',
  },
  amount: {
    title: fromContent(1, "Scegli l'importo della rata"),
    question: "Scegli l'importo della rata",
    back: 'Stampa bollettino',
    next: 'Avanti',
    instalment: 'Rata',
    arrears: 'Importo in ritardo',
    arrearsLink: 'Cosa comprende?',
    arrearsText:
      "Importo dell'insieme delle rate in ritardo più eventuali spese accessorie (SIR e spese di trasparenza) e eventuali indennità di ritardo",
    other: 'Altro importo',
    field: "Inserisci l'importo della rata (€)",
    tooMuch: "L'importo inserito è maggiore dell'importo totale dovuto",
  },
  way: {
    title: fromContent(2, 'Modalità di pagamento'),
    back: "Scegli l'importo della rata",
    next: 'Avanti',
    dossier: 'Numero pratica',
    amount: 'Importo',
    question: 'Scegli la modalità di pagamento',
    slip: { title: 'Bollettino', text: 'Stampa il bollettino e portalo in ufficio\npostale' },
    codeline: { title: 'Codeline', text: 'Utilizza il codeline per pagare in\n tabaccheria' },
  },
  done: fromContent(5, 'Operazione completata'),
  problems: {
    nothing: 'Non è possibile stampare il bollettino. Non ci risultano rate da rimborsare e/o ritardi nei pagamenti',
    noData: 'Errore nel servizio, tocca su annulla e ripeti la procedura',
    service: 'Si è verificato un errore nel servizio, tocca su Annulla e ripeti la procedura',
  },
  cancelDrawer: {
    title: 'Abbandona stampa bollettino',
    text: 'Annullando perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la procedura di stampa bollettino?',
  },
};

/** All products take these texts from the credit card's content document. */
export const lastSteps = {
  slip: {
    title: fromContent(3, 'Stampa il bollettino'),
    back: 'Modalità di pagamento',
    text: fromContent(
      3,
      'Stampa il bollettino e portalo in un ufficio postale per pagare la rata della tua carta di credito.',
      'firstParameter',
    ),
    next: 'Scarica bollettino',
  },
  codeline: {
    title: fromContent(4, 'Codice Codeline'),
    back: 'Modalità di pagamento',
    next: 'Invia SMS',
    data: 'Dati per il pagamento\nin tabaccheria',
    copy: 'Copia i dati per il pagamento',
    kind: 'Tipo bollettino',
    customer: 'Numero cliente',
    amount: 'Importo',
    account: 'Conto corrente',
    text: 'Inserisci il tuo numero di cellulare, riceverai un SMS contenente il codice Codeline (codice identificativo del tuo pagamento) necessario per effettuare un pagamento presso una tabaccheria abilitata.',
    phone: 'Cellulare (+39)',
  },
};
