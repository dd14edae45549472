import type { CmsDocument } from '../../App/Models/content';

const taxes = {
  '005GT0001': 'Questo pagamento non c’è più.',
  '005GT0002': 'Non puoi usare questo conto. Scegline un altro e riprova.',
  '005GT0003': 'Saldo insufficiente.',
  '007GT0001': 'È troppo tardi per revocare questo pagamento: resta com’è.',
};

/**
 * The texts for the bank's error codes, by area. The app finds an area by its position in the document, so add new
 * areas only at the end.
 */
const areas: Record<string, string>[] = [
  {
    '006GT0003': 'Saldo insufficiente.',
    default: 'Non siamo riusciti a pagare il MAV o RAV. Controlla i dati e riprova.',
  },
  {
    CHQ003: 'Saldo insufficiente.',
    default: 'Non siamo riusciti a richiedere l’assegno circolare. Riprova tra poco.',
  },
  { default: 'Non siamo riusciti ad aggiornare la rubrica. Riprova tra poco.' },
  {
    F001: 'Saldo insufficiente.',
    '021VEV0001': 'Il conto del beneficiario non è corretto. Controlla l’IBAN e riprova.',
    TRF001: 'Non puoi usare questo conto. Scegline un altro e riprova.',
    TRF002: 'Non troviamo questo pagamento. Aggiorna la lista e riprova.',
    TRF003: 'È troppo tardi per modificare o eliminare questo pagamento.',
    TRF004: 'Il piano di rate non è più disponibile. Scegline un altro e riprova.',
    default: 'Bonifico non eseguito. Controlla i dati e riprova.',
  },
  {
    ...taxes,
    default: 'Non siamo riusciti a pagare il modello F23. Controlla i dati e riprova.',
  },
  {
    ...taxes,
    default: 'Non siamo riusciti a pagare il modello F24 semplificato. Controlla i dati e riprova.',
  },
  { ...taxes, default: 'Non siamo riusciti a pagare il modello F24. Controlla i dati e riprova.' },
  {
    TRN001: 'Non troviamo questo conto. Torna alla home e riprova.',
    TRN002: 'Non troviamo questo movimento. Aggiorna la lista e riprova.',
    default: 'Non siamo riusciti a caricare i movimenti. Riprova tra poco.',
  },
  { default: 'Non siamo riusciti ad aggiornare le tue coordinate bancarie. Riprova tra poco.' },
  { default: 'Non siamo riusciti ad aggiornare i servizi. Riprova tra poco.' },
  { default: 'Non siamo riusciti ad aggiornare i consensi. Riprova tra poco.' },
  {
    '001FACRD001': 'Nome utente o password non corretti. Controlla e riprova.',
    FAF9012: 'Il codice non è corretto. Controlla l’SMS e riprova.',
    CH001: 'Il codice è scaduto. Entra di nuovo per riceverne un altro.',
    default: 'Non siamo riusciti a farti entrare. Riprova tra poco.',
  },
  {
    '006FAF9014': 'Password errata!',
    DOC003: 'Non troviamo il documento che hai caricato. Aggiungilo di nuovo.',
    DOC004: 'Per cambiare residenza serve un documento che la attesti.',
    default: 'Non siamo riusciti a salvare i tuoi dati. Riprova tra poco.',
  },
  { default: 'Non siamo riusciti a calcolare la rata. Riprova tra poco.' },
];

export const errors: Record<string, CmsDocument> = {
  '/api-errors.contents.json': {
    areaZero: {
      components: areas.map((texts) => ({
        customParameters: Object.entries(texts).map(([key, value]) => ({ key, value })),
      })),
    },
  },
};
