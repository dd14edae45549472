import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Modifica la polizza'),
  back: 'Indietro',
  howTo: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    text: fromContent(0, 'Modifica il livello di protezione o aggiungi un nuovo pacchetto assicurativo', 'text'),
    button: 'Ok, ho capito!',
  },
  unavailableModal: {
    title: fromContent(1, 'Pacchetto\nnon selezionabile'),
    text: "Ci dispiace, non puoi aggiungere questo pacchetto o per limiti di età o perché hai in corso un'assicurazione simile.",
    button: 'Ok, ho capito!',
    cancel: 'Annulla',
    details: 'Dettagli',
    state: 'Non selezionabile',
  },
  premium: 'Premio mensile',
  held: 'Pacchetti attivi',
  available: 'Pacchetti disponibili',
  states: { held: 'Attivo', available: 'Disponibile', unselectable: 'Non selezionabile' },
  noPolicy: 'Non hai una polizza da modificare.',
  noOffer: 'Non siamo riusciti a caricare i pacchetti disponibili.',
};
