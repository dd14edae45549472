export const texts = {
  intro: {
    title: 'Estinzione anticipata',
    back: 'Indietro',
    text: "Puoi richiedere l'estinzione anticipata del saldo del tuo prestito online.",
    asked:
      "Hai già richiesto il saldo del tuo prestito. Trovi tutti i dettagli e le informazioni nella email di riepilogo che ti abbiamo inviato. Non hai ricevuto l'email? Contattaci o vai nell'agenzia più vicina a te",
    button: 'Richiedi Estinzione anticipata',
  },
  funds: {
    title: 'Provenienza fondi',
    back: 'Estinzione anticipata',
    next: 'Avanti',
    text: 'Al fine di adempiere agli obblighi normativi in materia di adeguata verifica della clientela per il contrasto del riciclaggio e del finanziamento al terrorismo (D.Lgs 231/2007 e successive modifiche) ti chiediamo di indicarci la provenienza dei fondi che utilizzerai per effettuare il saldo',
    field: 'Provenienza fondi',
    reason: 'Specifica Provenienza Fondi',
  },
  recap: {
    title: 'Riepilogo',
    back: 'Provenienza fondi',
    next: 'Conferma',
    text: "Se confermi, entro 24 ore riceverai una email con l'importo da saldare e tutte le istruzioni.\nSe successivamente alla tua richiesta, decidessi di non procedere con l'estinzione e di continuare con il pagamento rateale, è possibile che prossimo addebito, oltre alla mensilità prevista, includa anche quella precedente.",
  },
  done: {
    title: 'La tua richiesta è stata inviata!',
    text: 'Riceverai una email con le istruzioni per procedere',
    button: 'Ok, ho capito',
  },
  cancelDrawer: {
    title: 'Abbandona la richiesta di estinzione anticipata',
    text: 'Annullando la richiesta di estinzione anticipata perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di richiesta di estinzione anticipata?',
  },
};
