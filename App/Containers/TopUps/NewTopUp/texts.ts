import { fromContent } from '../../../Utils/contentText';

export const texts = {
  next: 'Avanti',
  product: { title: fromContent(0, 'Scegli il prodotto'), back: 'Ricariche telefoniche' },
  contact: {
    list: { title: fromContent(1, 'Scegli il beneficiario'), back: 'Scegli il prodotto' },
    data: { title: 'Dati del beneficiario', back: 'Scegli il beneficiario' },
    new: { title: fromContent(2, 'Inserisci un nuovo\nbeneficiario'), back: 'Scegli il beneficiario' },
    name: 'Nome',
    lastName: 'Cognome',
    number: 'Cellulare',
    contacts: 'Acconsenti accesso ai contatti',
    byHand: 'oppure inserisci manualmente',
    save: 'Aggiungi in rubrica',
    missingName: 'Il campo nome non è stato valorizzato.',
    missingNumber: 'Il campo cellulare non è stato valorizzato.',
    wrongNumber: 'Inserisci un numero valido',
    chooseNumber: 'Scegli il numero',
    noNumber: 'Non abbiamo trovato numeri di telefono per',
    unreadable: 'Non possiamo leggere il contatto: inserisci il numero manualmente',
  },
  operator: {
    title: fromContent(5, "Scegli l'operatore"),
    back: 'Scegli il beneficiario',
    none: 'Nessun operatore disponibile',
  },
  amount: { title: fromContent(6, "Scegli l'importo") },
  mode: { title: fromContent(7, 'Scegli la modalità di rimborso') },
  recap: { title: fromContent(8, 'Riepilogo') },
  confirmation: { title: fromContent(9, 'Hai effettuato\nuna ricarica telefonica!'), button: 'Ok, capito' },
  cancelDrawer: {
    title: 'Abbandona la nuova ricarica telefonica',
    text: 'Annullando la nuova ricarica telefonica perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di nuova ricarica telefonica?',
  },
  noMatch: 'Nessuna corrispondenza trovata per i dati inseriti.',
  failed: "Errore nell'esecuzione della richiesta, riprovare più tardi",
};
