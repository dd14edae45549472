export const texts = {
  cancelDrawer: {
    title: 'Abbandona la simulazione',
    text: 'Annullando la simulazione di prestito personale perderai i progressi fatti e dovrai ricominciare da capo.\nSei sicuro di voler annullare?',
    button: 'Si, voglio abbandonare',
  },
  step1: {
    bigTitle: 'Scegli la finalità',
    title: 'Qual è il tuo progetto?',
    backButton: 'Indietro',
    next: 'Avanti',
  },
  step2: {
    next: 'Avanti',
    title: 'Dicci qualcosa in più',
    backButton: 'Qual è il tuo progetto?',
  },
  step3: {
    next: 'Avanti',
    title1: 'Quale importo hai in mente?',
    descr1: 'Scegli tra i più richiesti',
    title3: 'Seleziona la durata del prestito',
    amountDrawer: {
      title: 'A quale importo pensavi?',
      placeholder: "Inserisci l'importo",
    },
    insurance: {
      title: 'Assicurazione facoltativa sul prestito',
      descr:
        "L'assicurazione ti protegge da alcuni imprevisti che potrebbero impedirti di rimborsare il tuo prestito. La copertura entra in vigore dal giorno di erogazione del finanziamento ed è valida in tutto il mondo. Alcune caratteristiche variano in base al tuo impiego. Per scoprire tutti i dettagli leggi il Set Informativo, in particolare la sezione dedicata alle esclusioni ed alle limitazioni di polizza.",
      subtitle1: "Cosa copre l'assicurazione?",
      dot1: 'Decesso, per qualsiasi causa',
      dot2: 'Invalidità permanente, pari o superiore al 60%, per qualsiasi causa',
      dot3: "Perdita d'impiego, valida solo in caso di dipendente privato",
      dot4: 'Inabilità temporanea totale, valida solo in caso di dipendente pubblico, lavoratore autonomo, disoccupato',
      subtitle2: "Quanto costa l'assicurazione?",
      descr2:
        "L'ammontare del premio è calcolato tenendo conto della tua età, della tua professione lavorativa e dell'importo del finanziamento. Il premio mensile verrà aggiunto alla rata del tuo prestito",
      drawerLinkText: 'Scarica il set informativo',
    },
  },
  step4: {
    bigTitle: 'Proteggi il tuo prestito',
    backButton: 'Calcola la rata',
    next: "Aggiungi l'assicurazione",
    secondaryNext: 'Continua senza assicurazione',
  },
  step5: {
    bigTitle: 'Riepilogo offerta',
    title1: 'Ci siamo quasi!',
    subtitle1: 'Controlla i dati che hai inserito e prosegui con la tua richiesta',
    summary: {
      amount: 'Importo richiesto',
      durata: 'Durata',
      rata: 'Costo per rata',
      tan: 'TAN',
      taeg: 'TAEG',
      assicurazione: 'Assicurazione',
      tot: 'Importo totale dovuto',
    },
    link: 'Invia preventivo per email',
    next: 'Prosegui con la mia richiesta',
    salvaPreventivoDrawer: {
      title: 'Invia il tuo preventivo',
      text: "Riceverai un'email con il PDF e il codice per poter recuperare il preventivo in un secondo momento direttamente dalla tua App",
      typTitle: 'Preventivo inviato con\nsuccesso',
    },
  },
  back: 'Calcola la rata',
};
