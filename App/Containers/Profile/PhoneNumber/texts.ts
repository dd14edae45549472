import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Il tuo numero di cellulare'),
  back: 'Indietro',
  phone: 'Cellulare',
  modify: 'Modifica',
  form: fromContent(1, 'Modifica il numero di cellulare'),
  howTo: fromContent(1, 'Come funziona?', 'subtitle'),
  explanation: {
    title: 'Come funziona',
    text: 'Modifica il tuo numero di cellulare, gli OTP verranno inviati via SMS a questo numero oppure, se hai attivato il Rivedo token, tramite notifiche sul tuo dispositivo principale.\nPuoi attivare i token direttamente dall’app e gestirli in questa sezione.',
    button: 'Ok, capito',
  },
  next: 'Avanti',
  summary: fromContent(2, 'Riepilogo'),
  backToForm: 'Modifica numero di cellulare',
  confirm: 'Conferma con OTP',
  done: fromContent(5, 'Operazione completata'),
  cancelDrawer: {
    title: 'Abbandona la richiesta',
    text: 'Annullando la richiesta perderai i progressi fatti e dovrai ricominciare da capo. \nSei sicuro di voler annullare il processo?',
  },
};
