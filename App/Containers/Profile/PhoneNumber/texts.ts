export const texts = {
  title: 'Il tuo numero di cellulare',
  back: 'Indietro',
  phone: 'Cellulare',
  modify: 'Modifica',
  form: 'Modifica il numero di cellulare',
  howTo: 'Come funziona?',
  explanation: {
    title: 'Come funziona',
    text: 'Modifica il tuo numero di cellulare, gli OTP verranno inviati via SMS a questo numero oppure, se hai attivato il Rivedo token, tramite notifiche sul tuo dispositivo principale.\nPuoi attivare i token direttamente dall’app e gestirli in questa sezione.',
    button: 'Ok, capito',
  },
  next: 'Avanti',
  summary: 'Riepilogo',
  backToForm: 'Modifica numero di cellulare',
  confirm: 'Conferma con OTP',
  done: 'Operazione completata',
  cancelDrawer: {
    title: 'Abbandona la richiesta',
    text: 'Annullando la richiesta perderai i progressi fatti e dovrai ricominciare da capo. \nSei sicuro di voler annullare il processo?',
  },
};
