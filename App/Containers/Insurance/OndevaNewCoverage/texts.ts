const title = 'Coerenza dei pacchetti assicurativi';
const next = 'Avanti';

export const texts = {
  step1: {
    title: 'Aggiungi il pacchetto',
    back: 'Modifica la polizza',
    next: 'Scelgo il livello di protezione',
    cancel: 'No, non mi interessa',
  },
  step2: { title: 'Scegli il livello di copertura', back: 'Dettaglio pacchetto', next },
  step3: {
    title,
    back: 'Livello di protezione',
    next,
    howTo: 'Come funziona?',
    howToModal: {
      text: 'Compila il questionario e aiutaci a valutare le scelte fatte con i tuoi bisogni assicurativi.\nLa risposta negativa non permetterà l’acquisto della polizza.',
      button: 'Ok, ho capito!',
    },
    koModal: {
      title: 'Esito della tua risposta',
      text: 'In base alla tua risposta, Dudedaz iderid non risulta in linea con i tuoi bisogni assicurativi.',
      button: 'Modifica la risposta',
      cancel: 'Annulla',
    },
    titleSection: 'Assicurazioni con altre compagnie',
  },
  step4: { title, back: 'Altre compagnie', next, titleSection: 'Contenuti dei pacchetti' },
  step5: { title, back: 'Contenuti pacchetti', next, titleSection: 'Informazioni aggiuntive' },
  step6: { title: 'Riepilogo', back: 'Salute e lavoro', section1: 'Nuovo pacchetto', text3: 'Livello di copertura' },
  confirmation: { title: 'Hai aggiunto il pacchetto assicurativo!' },
  cancelDrawer: {
    title: 'Abbandona aggiungi il pacchetto',
    text: 'Annullando aggiungi il pacchetto perderai i progressi fatti e dovrai ricominciare da capo. \nSei sicuro di voler annullare aggiungi il pacchetto?',
  },
};
