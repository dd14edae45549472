import { fromContent } from '../../../Utils/contentText';

export const texts = {
  list: 'Assicurazioni',
  backToCard: 'Dettaglio carte di credito',
  backToLoan: 'Dettaglio prestito personale',
  insurance: 'Assicurazione',
  details: 'Dettagli',
  state: 'Stato',
  expiry: 'Scadenza',
  none: 'Non ci sono assicurazioni per questa pratica.',
  withdraw: 'Richiedi recesso',
  drawer: {
    title: fromContent(1, 'Richiedi recesso'),
    body: fromContent(
      1,
      'Procedendo, confermi di voler recedere dalla polizza. La richiesta sarà presa in carico dalla compagnia assicurativa.',
      'subtitle',
    ),
    cancel: 'Annulla',
    confirm: 'Conferma recesso',
  },
  thankYouPage: { title: fromContent(2, 'La tua richiesta è stata presa in carico!'), button: 'Chiudi' },
  facts: {
    validity: 'Validità',
    type: 'Tipo di pratica associata',
    company: 'Compagnia assicurativa',
    dossier: 'Numero di pratica associato',
    risk: 'Rischi coperti',
    policy: 'Numero di polizza collettiva',
    claim: 'In caso di sinistro',
  },
  problem: "Non è stato possibile procedere con l'operazione richiesta",
};
