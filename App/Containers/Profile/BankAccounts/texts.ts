export const texts = {
  title: 'Inserisci nuovo IBAN',
  back: 'Indietro',
  next: 'Avanti',
  iban: 'IBAN',
  seniority: 'Da quanti anni hai aperto il conto?',
  privacy: {
    before: "Continuando confermi di aver preso visione dell'",
    link: 'Informativa Privacy',
    after: (site: string) =>
      `Procederemo con la verifica dell'IBAN che hai inserito grazie al servizio di CheckIban. Per saperne di più vai su ${site}, nella sezione PSD2.`,
  },
  summary: 'Riepilogo',
  confirm: 'Conferma con OTP',
  confirmation: {
    title: 'La tua richiesta di inserimento IBAN è stata inviata!',
    text: 'Riceverai una mail di conferma',
    button: 'Ok, ho capito',
  },
  cancelDrawer: {
    title: 'Abbandona modifica IBAN',
    text: 'Annullando la modifica iban perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica iban?',
    button: 'Sì, voglio abbandonare',
  },
  onlyItalian: 'Puoi inserire solo IBAN italiani',
  notOwn: 'IBAN non valido',
  refused: 'Iban non valido',
  notChecked: 'si è verificato un errore, riprova',
  failed: 'Si è verificato un errore.',
  noDownload: 'Si è verificato un errore nel download del file, riprova!',
};

/** How long the account has been open, and how many years that counts for. */
export const seniorities = [
  { value: 2, label: 'Da meno di 2 anni' },
  { value: 4, label: 'Tra 3 e 4 anni fa' },
  { value: 6, label: 'Tra 5 e 6 anni fa' },
  { value: 10, label: 'Tra 7 e 10 anni fa' },
  { value: 12, label: 'Più di 10 anni fa' },
] as const;
