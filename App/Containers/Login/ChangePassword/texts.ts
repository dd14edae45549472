export const texts = {
  step1: {
    title: 'Modifica password',
    back: 'Profilo',
    next: 'Avanti',
    label: 'Vecchia password',
    missing: 'Specificare un valore',
  },
  step2: { title: 'Nuova password', back: 'Modifica password', next: 'Avanti' },
  step3: {
    title: 'Inserisci il codice ricevuto',
    back: 'Modifica password',
    next: 'Avanti',
  },
  confirmation: { text: 'Hai modificato la tua password!', button: 'Torna al profilo' },
  unknown: 'Non sappiamo se la password è stata modificata. Prova ad accedere con quella nuova.',
  cancelDrawer: {
    title: 'Abbandona la modifica password?',
    text: 'Annullando la modifica password perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica password?',
  },
};
