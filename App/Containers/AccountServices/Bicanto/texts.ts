export const texts = {
  cancelDrawer: {
    title: 'Abbandona la richiesta di bicanto',
    text: 'Annullando la richiesta di bicanto perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di richiesta di bicanto?',
  },
  intro: {
    header: { backButton: 'Indietro', bigTitle: 'Bicanto', link: 'Come funziona?' },
    body: {
      state: 'Stato',
      importo: 'Importo accantonato',
      arrotondamento: 'Soglia di arrotondamento',
      change: 'Modifica',
      end: 'Disattiva',
      all: 'Vedi tutti',
      buttonAttiva: 'Attiva Bicanto',
      buttonCarta: 'Richiedi carta di debito',
      buttonConto: 'Collega i conti',
      buttonOpenConto: 'Apri conto deposito',
      buttonCurrent: 'Apri conto corrente',
    },
    howToDrawer: {
      title: 'Bicanto',
      text: 'Quando utilizzi la carta di debito puoi arrotondare le tue spese ai 1€ o ai 5€ superiori. Così metterai da parte una somma di denaro che sarà trasferita in automatico sul tuo Conto Deposito, facendoti maturare interessi. Per esempio se hai scelto di arrotondare a 5€ e spendi 3,50€, metterai da parte 1,50€.',
    },
  },
  obstacles: {
    card: {
      title: 'Non hai una carta di debito',
      text: 'Richiedi la tua carta di debito per poter utilizzare il servizio Bicanto.',
    },
    join: {
      title: 'I tuoi conti non sono collegati',
      text: 'Per attivare il servizio Bicanto devi collegare il Conto Deposito al tuo Conto Corrente Zynera.',
    },
    deposit: {
      title: 'Non hai un conto deposito',
      text: 'Apri un conto deposito per poter utilizzare il servizio Bicanto',
    },
    current: {
      title: 'Non hai un conto corrente',
      text: 'Apri un conto corrente Zynera per poter utilizzare il servizio Bicanto',
    },
  },
  modifica: {
    step1: {
      title: 'Modifica la soglia di arrotondamento',
      titleAttiva: 'Scegli la soglia di arrotondamento',
      back: 'Bicanto',
      next: 'Avanti',
      numeroCarta: 'Numero carta di debito',
      iban: 'IBAN conto deposito',
      soglia: 'Scegli una soglia di arrotondamento:',
      drawer: 'Simula arrotondamento',
      simulated: (threshold: string, amount: string) =>
        `Impostando una soglia di ${threshold} € negli ultimi sei mesi avresti accantonato ${amount} €`,
    },
    step2: {
      title: 'Riepilogo',
      back: 'Modifica la soglia di arrotondamento',
      backActive: 'Scegli la soglia di arrotondamento',
      next: 'Conferma con Password',
    },
  },
  examples: {
    title: 'Esempi di arrotondamento',
    threshold: 'Soglia di arrotondamento',
    columns: ['PAGAMENTO', 'ADDEBITO SU C/C', 'VERSAMENTO'],
  },
  understood: 'Ok, capito',
  savings: { title: 'I tuoi risparmi', latest: 'Ultimi accantonamenti', none: 'Non hai ancora accantonato nulla' },
  saving: {
    date: 'Data',
    threshold: 'Soglia di arrotondamento',
    paidOn: 'Data pagamento',
    paid: 'Importo pagato',
    saved: 'Accantonamento su conto deposito',
    total: 'Importo totale',
  },
  deactivation: {
    title: 'Disattiva il servizio Bicanto',
    text: 'Se procedi, revocherai il servizio. Potrai riattivarlo in ogni momento',
    button: 'Conferma disattivazione',
    done: 'Disattivazione Completata!',
  },
  complete: {
    activated: 'Hai attivato il servizio Bicanto!',
    changed: 'Hai modificato il servizio Bicanto!',
    settings: 'Servizi e impostazioni',
    cards: 'Carte di debito',
    deposit: 'Conto Deposito',
  },
  wrongPassword: 'La password inserita non è corretta. Riprova',
};
