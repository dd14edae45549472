export const texts = {
  index: {
    title: 'Informazioni pacchetto',
    back: 'Modifica la polizza',
    link: 'Dettagli',
    coverage: 'Livello di copertura',
    delete: 'Elimina',
    next: 'Modifica',
  },
  step1: {
    title: 'Modifica il livello di copertura',
    back: 'Dettaglio pacchetto',
    next: 'Avanti',
    noLevels: 'Per ora non puoi cambiare il livello di questo pacchetto.',
  },
  step2: {
    title: 'Riepilogo',
    back: 'Modifica la copertura',
    section1: 'Pacchetto da modificare',
    section3: 'Pacchetto da eliminare',
    text3: 'Livello di copertura',
    text4: 'Livello di protezione',
  },
  confirmation: {
    title: 'Hai modificato il livello di protezione del pacchetto assicurativo!',
    title2: 'Hai eliminato il pacchetto assicurativo!',
  },
  cancelDrawer: {
    title: 'Abbandona la modifica del pacchetto',
    text: 'Annullando la modifica del pacchetto perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di modifica del pacchetto?',
  },
};
