import { fromContent } from '../../../Utils/contentText';
import { texts as common } from '../PolicyChange/texts';

const consistency = fromContent(2, 'Coerenza dei pacchetti assicurativi');
const next = 'Avanti';

export const texts = {
  pack: {
    title: fromContent(0, 'Aggiungi il pacchetto'),
    back: 'Modifica la polizza',
    next: 'Scelgo il livello di protezione',
    cancel: 'No, non mi interessa',
  },
  level: { title: fromContent(1, 'Scegli il livello di copertura'), back: 'Dettaglio pacchetto', next },
  howTo: {
    link: fromContent(2, 'Come funziona?', 'subtitle'),
    text: fromContent(
      2,
      'Compila il questionario e aiutaci a valutare le scelte fatte con i tuoi bisogni assicurativi.\nLa risposta negativa non permetterà l’acquisto della polizza.',
      'text',
    ),
    button: 'Ok, ho capito!',
  },
  otherInsurances: {
    title: consistency,
    back: 'Livello di protezione',
    next,
    heading: 'Assicurazioni con altre compagnie',
  },
  packContents: { title: consistency, back: 'Altre compagnie', next, heading: 'Contenuti dei pacchetti' },
  unsuitable: {
    title: fromContent(3, 'Esito della tua risposta'),
    text: fromContent(
      3,
      'In base alla tua risposta, Dudedaz iderid non risulta in linea con i tuoi bisogni assicurativi.',
      'text',
    ),
    button: 'Modifica la risposta',
    cancel: 'Annulla',
  },
  declaration: {
    title: fromContent(4, 'Coerenza dei pacchetti assicurativi'),
    back: 'Contenuti pacchetti',
    next,
    heading: 'Informazioni aggiuntive',
  },
  recap: {
    title: fromContent(5, 'Riepilogo'),
    back: 'Salute e lavoro',
    next: common.confirm.code,
    added: 'Nuovo pacchetto',
    coverage: 'Livello di copertura',
  },
  confirmation: {
    title: fromContent(6, 'Hai aggiunto il pacchetto assicurativo!'),
    text: fromContent(6, common.confirmation.text, 'subtitle'),
  },
  cancelDrawer: {
    title: 'Abbandona aggiungi il pacchetto',
    text: 'Annullando aggiungi il pacchetto perderai i progressi fatti e dovrai ricominciare da capo. \nSei sicuro di voler annullare aggiungi il pacchetto?',
  },
};
