import { fromContent } from '../../../Utils/contentText';

export const texts = {
  next: 'Avanti',
  cancelDrawer: {
    title: 'Abbandona la simulazione',
    text: 'Annullando la simulazione di prestito personale perderai i progressi fatti e dovrai ricominciare da capo.\nSei sicuro di voler annullare?',
  },
  category: { title: fromContent(0, 'Scegli la finalità'), back: 'Indietro', heading: 'Qual è il tuo progetto?' },
  purpose: {
    back: 'Qual è il tuo progetto?',
    heading: 'Dicci qualcosa in più',
    notLoaded: 'Non siamo riusciti a caricare i progetti. Riprova tra poco.',
  },
  amount: {
    title: 'Calcola la rata',
    heading: 'Quale importo hai in mente?',
    suggested: 'Scegli tra i più richiesti',
    duration: 'Seleziona la durata del prestito',
    drawer: { title: 'A quale importo pensavi?', label: "Inserisci l'importo" },
  },
  insurance: {
    title: 'Proteggi il tuo prestito',
    next: "Aggiungi l'assicurazione",
    without: 'Continua senza assicurazione',
    download: 'Scarica il set informativo',
    drawer: {
      title: fromContent(2, 'Assicurazione facoltativa sul prestito'),
      text: "L'assicurazione ti protegge da alcuni imprevisti che potrebbero impedirti di rimborsare il tuo prestito. La copertura entra in vigore dal giorno di erogazione del finanziamento ed è valida in tutto il mondo. Alcune caratteristiche variano in base al tuo impiego. Per scoprire tutti i dettagli leggi il Set Informativo, in particolare la sezione dedicata alle esclusioni ed alle limitazioni di polizza.",
      covers: "Cosa copre l'assicurazione?",
      covered: [
        'Decesso, per qualsiasi causa',
        'Invalidità permanente, pari o superiore al 60%, per qualsiasi causa',
        "Perdita d'impiego, valida solo in caso di dipendente privato",
        'Inabilità temporanea totale, valida solo in caso di dipendente pubblico, lavoratore autonomo, disoccupato',
      ],
      costs: "Quanto costa l'assicurazione?",
      costsText:
        "L'ammontare del premio è calcolato tenendo conto della tua età, della tua professione lavorativa e dell'importo del finanziamento. Il premio mensile verrà aggiunto alla rata del tuo prestito",
    },
  },
  summary: {
    title: 'Riepilogo offerta',
    heading: 'Ci siamo quasi!',
    text: 'Controlla i dati che hai inserito e prosegui con la tua richiesta',
    rows: {
      amount: 'Importo richiesto',
      months: 'Durata',
      instalment: 'Costo per rata',
      tan: 'TAN',
      taeg: 'TAEG',
      insurance: 'Assicurazione',
      total: 'Importo totale dovuto',
    },
    send: 'Invia preventivo per email',
    next: 'Prosegui con la mia richiesta',
  },
  email: {
    title: fromContent(4, 'Invia il tuo preventivo'),
    text: "Riceverai un'email con il PDF e il codice per poter recuperare il preventivo in un secondo momento direttamente dalla tua App",
    privacy: "Continuando, confermi di aver preso visione dell'informativa sulla privacy.",
    missingName: 'Inserisci il tuo nome',
    wrongName: 'Usa solo lettere, numeri, spazi, apostrofi e trattini',
    missingEmail: 'Inserisci il tuo indirizzo email',
    failed: 'Non siamo riusciti a inviare il preventivo. Riprova tra poco.',
    wrongEmail: "L'indirizzo email non è valido",
  },
  quoteFailed: 'Non siamo riusciti a preparare il preventivo. Puoi proseguire lo stesso.',
  confirmation: { title: fromContent(5, 'Preventivo inviato con\nsuccesso'), button: 'Torna alla home' },
};
