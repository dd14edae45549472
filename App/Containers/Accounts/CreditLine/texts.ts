import { fromContent } from '../../../Utils/contentText';

export const texts = {
  home: {
    title: fromContent(0, 'Tolvena'),
    backButton: 'Indietro',
    emptyText1: 'Non hai movimenti\nda rateizzare',
    emptyText2: 'Non hai rateizzato alcun movimento',
    emptyText3: 'Hai raggiunto il limite massimo di 5\nrateizzazioni contemporanee',
    emptyButton: 'Vai ai movimenti rateizzabili',
    help: {
      link: fromContent(0, 'Come funziona?', 'subtitle'),
      title: fromContent(0, 'Tolvena'),
      text: fromContent(
        0,
        'La linea di credito del conto corrente che ti permette di gestire le tue spese in modo flessibile. Come? Ogni volta che fai un pagamento hai 30 giorni, per decidere se rimborsarlo in 3 o 6 mesi. Ricordati che il movimento, o la somma dei movimenti che vuoi rateizzare, deve superare i 100 euro!',
        'text',
      ),
      button: 'Ok, capito',
    },
    available: 'Disponibilità residua',
    total: 'Richiesto',
    used: 'Utilizzato',
    tabs: { instalable: 'MOVIMENTI\nRATEIZZABILI', installed: 'MOVIMENTI\nRATEIZZATI' },
  },
  details: {
    backButton: 'Tolvena',
    sectionTitle1: 'Dettaglio pagamento',
    sectionTitle2: 'Dettaglio rimborso',
    date: 'Data',
    amount: 'Importo',
    funded: 'Importo finanziato',
    duration: 'Durata',
    instalment: 'Importo rata',
    first: 'Data prima rata',
    tan: 'TAN',
    taeg: 'Costo totale promozionale',
    total: 'Totale importo dovuto',
    gone: 'Non troviamo questo movimento. Cercalo tra quelli rateizzati.',
  },
};

export type TolvenaTab = keyof typeof texts.home.tabs;
