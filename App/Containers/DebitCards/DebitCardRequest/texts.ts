export const texts = {
  delivery: { title: 'Richiedi\nla carta di debito', back: 'Carta di debito', next: 'Avanti' },
  recap: {
    title: 'Riepilogo',
    back: 'Richiedi la carta di debito',
    next: 'Conferma con PASSWORD',
    delivery: 'La carta verrà spedita',
    branch: 'Presso',
  },
  drawer: 'Scegli dove far spedire\nla tua Carta di debito',
  confirmation: {
    title: 'Hai richiesto la carta di debito!',
    text: "La tua Carta di debito sarà spedita all'indirizzo da te indicato.",
    button: 'Torna a carta di debito',
  },
  cancelDrawer: {
    title: 'Abbandona la richiesta carta',
    text: 'Annullando la richiesta carta perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di richiesta carta?',
  },
  problems: {
    wrongPassword: 'La password inserita non è corretta',
    already: "L'operazione non è andata a buon fine. Hai già una richiesta carta in corso",
    other: 'Errore nel servizio, riprovare più tardi',
  },
};
