import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Gestione consensi privacy'),
  section: 'Autorizzo Zynera Zuziv a:',
  modify: 'Modifica',
  form: fromContent(1, 'Modifica i consensi privacy'),
  summary: fromContent(2, 'Riepilogo'),
  confirm: 'Conferma con OTP',
  understood: 'Ho capito',
  confirmation: { title: fromContent(3, 'Hai modificato i tuoi consensi privacy'), button: 'Torna ai tuoi dati' },
  cancelDrawer: {
    title: 'Abbandona la gestione consensi privacy',
    text: 'Annullando la gestione consensi privacy perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica gestione consensi privacy?',
  },
};

/** The privacy consents, in the order of the content document. Their field names don't match their subjects. */
export const consents = [
  {
    field: 'contractualObligations',
    label: 'Consenso d)1',
    text: 'Analizzare i miei dati personali, forniti direttamente da me o da terzi, per inviarmi pubblicità e offrirmi servizi personalizzati.',
    whole: `svolgimento di attività automatizzate di profilazione. Analizziamo i dati che già abbiamo: i prodotti che hai scelto, i programmi che usi per collegarti e le pagine che visiti nell'area riservata del nostro sito. Trovi i dettagli nell'informativa sui cookie del sito.
Con questo consenso possiamo usare anche:
• dati raccolti da fonti esterne;
• informazioni su come usi il conto corrente e le sue carte di debito;
• altre tue attività digitali.`,
  },
  {
    field: 'marketResearch',
    label: 'Consenso d)2',
    text: 'Realizzare ricerche di mercato, inviarmi comunicazioni commerciali su prodotti, servizi e promozioni proprie e di altre società, tramite canali di comunicazione automatizzati come ad esempio email, sms o altri mezzi digitali.',
    whole: `comunicazione commerciale su prodotti, servizi ed iniziative di Zynera Zuziv, delle società del suo Gruppo (Trivex e Ondeva) e di terzi, tramite canali automatizzati come email, sms e notifiche.
Possiamo anche chiederti di partecipare a ricerche di mercato sulla qualità dei servizi e sulla soddisfazione dei clienti.`,
  },
  {
    field: 'salePromotion',
    label: 'Consenso d)3',
    text: "Comunicare o cedere i miei dati ad altre società, per l'invio di promozioni su propri prodotti o servizi, tramite canali di comunicazione tradizionali, come la posta o il telefono, oppure tramite canali automatizzati come ad esempio email, sms o altri mezzi digitali.",
    whole: `comunicazione o cessione a società del Gruppo o a terzi dei tuoi dati, perché ti propongano i loro prodotti e servizi.
Ogni consenso è facoltativo e puoi revocarlo in qualsiasi momento.`,
  },
] as const;
