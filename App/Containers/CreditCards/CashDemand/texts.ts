export const texts = {
  intro: {
    back: 'Indietro',
    title: 'Anticipo contanti',
    text: 'Richiedi la somma che desideri, senza commissioni, fino al massimo indicato. Riceverai il denaro direttamente sul tuo conto corrente',
    button: 'Richiedi anticipo contanti',
  },
  importo: {
    step1: {
      back: 'Anticipo contanti',
      title: "Inserisci l'importo",
      next: 'Avanti',
      inputLabel: 'Importo da richiedere (€)',
      tooLittle: "L'importo non può essere inferiore a 25 €",
      tooMuch: "L'importo inserito è superiore al saldo disponibile",
    },
    step2: {
      back: "Inserisci l'importo",
      title: 'Scegli la modalità di rimborso',
      next: 'Avanti',
      card1: 'Rateale',
      card2: 'Fine mese',
    },
    step3: {
      back: 'Scegli la modalità di rimborso',
      title: 'Riepilogo',
      next: 'Conferma',
      text1: 'Disponibilità',
      text2: 'Importo richiesto',
      text3: 'Disponibilità residua',
      text4: 'Modalità di rimborso',
    },
  },
  confirmation: {
    title: 'Hai richiesto un anticipo contanti!',
    text: 'Riceverai il denaro direttamente sul tuo',
    text2: 'Conto corrente',
    button: 'Torna a Servizi e Impostazioni',
    waitText: 'Riceverai la somma sul tuo conto corrente entro 5 giorni lavorativi',
    bollettino: 'Riceverai nei prossimi giorni un assegno a casa',
    waitButton: 'Ok, capito',
  },
  cancelDrawer: {
    title: 'Abbandona la richiesta di anticipo contanti',
    text: 'Annullando la richiesta di anticipo contanti perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di richiesta di anticipo contanti?',
  },
  problems: {
    unprepared: 'Operazione non valida',
    refused: 'L’operazione non è andata a buon fine',
    busy: 'Qualcosa è andato storto, riprova in un secondo momento.',
  },
};
