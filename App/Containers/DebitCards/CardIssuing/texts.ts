/** Why a card is wanted anew, by the codes of this service: its "P" and "R" aren't those of the lock. */
export const issuingReasons = {
  P: { title: 'Furto', recap: 'Furto' },
  R: { title: 'Smarrimento', recap: 'Smarrimento' },
  D: { title: 'Altro motivo', recap: 'Altro' },
} as const;

export const texts = {
  intro: {
    title: 'Riemissione carta',
    text: 'Richiedi la riemissione della carta',
    button: 'Richiedi riemissione carta',
  },
  reason: { back: 'Riemissione carta', title: 'Scegli il motivo della riemissione', next: 'Avanti' },
  recap: {
    back: 'Indietro',
    title: 'Riepilogo',
    next: 'Conferma con OTP',
    card: 'Numero carta',
    reason: 'Motivo riemissione',
    document: 'Caricamento documento di identità',
    documentState: 'Caricamento effettuato',
    delivery: 'La carta verrà spedita',
    branch: 'Presso',
  },
  confirmation: {
    tracked: 'Hai richiesto la riemissione della carta',
    title: 'Hai richiesto la riemissione della carta!',
    text: 'Riceverai la tua carta per raccomandata entro 15 giorni. Il nuovo PIN associato alla carta ti arriverà in una spedizione separata',
    button: 'Torna a Servizi e impostazioni',
  },
  cancelDrawer: {
    title: 'Abbandona la riemissione carta',
    text: 'Annullando la riemissione carta perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di riemissione carta?',
  },
  debit: {
    reason: { back: 'Carta di debito', title: 'Indica il motivo della\nriemissione' },
    delivery: { back: 'Motivo di riemissione', title: 'Scegli dove ricevere la\ncarta', next: 'Avanti' },
    recapBack: 'Invio nuova carta',
    drawer: 'Scegli dove far spedire\nla tua Carta di debito',
    button: 'Torna alla Carta di debito',
  },
  problems: {
    busy: 'Qualcosa è andato storto, riprova in un secondo momento.',
    already: "L'operazione non è andata a buon fine perchè esiste già una richiesta di riemissione in corso",
    wrongPassword: 'Password errata!',
  },
};
