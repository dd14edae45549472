import { fromContent } from '../../../Utils/contentText';
import { texts as common } from '../PolicyChange/texts';

const confirmationText = common.confirmation.text;

export const texts = {
  pack: {
    title: fromContent(0, 'Informazioni pacchetto'),
    back: 'Modifica la polizza',
    link: 'Dettagli',
    coverage: 'Livello di copertura',
    delete: 'Elimina',
    modify: 'Modifica',
  },
  level: {
    title: fromContent(1, 'Modifica il livello di copertura'),
    back: 'Dettaglio pacchetto',
    next: 'Avanti',
    noLevels: 'Per ora non puoi cambiare il livello di questo pacchetto.',
  },
  recap: {
    title: fromContent(2, 'Riepilogo'),
    back: 'Modifica la copertura',
    next: common.confirm.code,
    modified: 'Pacchetto da modificare',
    deleted: 'Pacchetto da eliminare',
    coverage: 'Livello di copertura',
    protection: 'Livello di protezione',
  },
  confirmation: {
    modify: {
      title: fromContent(3, 'Hai modificato il livello di protezione del pacchetto assicurativo!'),
      text: fromContent(3, confirmationText, 'subtitle'),
    },
    delete: {
      title: fromContent(4, 'Hai eliminato il pacchetto assicurativo!'),
      text: fromContent(4, confirmationText, 'subtitle'),
    },
  },
  cancelDrawer: {
    title: 'Abbandona la modifica del pacchetto',
    text: 'Annullando la modifica del pacchetto perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica del pacchetto?',
  },
};
