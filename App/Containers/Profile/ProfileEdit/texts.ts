export const texts = {
  backToHub: 'I tuoi dati',
  modify: 'Modifica',
  next: 'Avanti',
  summary: 'Riepilogo',
  confirm: 'Conferma con OTP',
  yes: 'Sì',
  no: 'No',
  confirmation: {
    title: 'Hai effettuato\nla modifica!',
    text: 'Ti invieremo una email di conferma.',
    button: 'Torna al Profilo',
  },
  missing: "Per completare l'operazione devi prima inserire tutti i campi mancanti nella sezione ",
};
