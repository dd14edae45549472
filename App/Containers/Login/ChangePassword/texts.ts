import { fromContent } from '../../../Utils/contentText';

export const texts = {
  oldPassword: {
    title: fromContent(0, 'Modifica password'),
    back: 'Profilo',
    next: 'Avanti',
    label: 'Vecchia password',
    missing: 'Specificare un valore',
  },
  newPassword: { title: fromContent(1, 'Nuova password'), back: 'Modifica password', next: 'Avanti' },
  code: { title: fromContent(2, 'Inserisci il codice ricevuto'), back: 'Modifica password', next: 'Avanti' },
  confirmation: { title: fromContent(3, 'Hai modificato la tua password!'), button: 'Torna al profilo' },
  unknown: 'Non sappiamo se la password è stata modificata. Prova ad accedere con quella nuova.',
  cancelDrawer: {
    title: 'Abbandona la modifica password?',
    text: 'Annullando la modifica password perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica password?',
  },
};
