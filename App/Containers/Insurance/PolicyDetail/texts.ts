import { fromContent } from '../../../Utils/contentText';

const unpaid =
  'Fino ad allora la tua copertura non sarà valida e non potrai acquistare nuovi pacchetti o modificare i livelli di copertura. Potrai solo disattivare i tuoi pacchetti assicurativi';

export const texts = {
  title: fromContent(0, 'Dettaglio polizza libera'),
  back: 'Assicurazioni',
  noPolicy: 'Non abbiamo trovato questa polizza.',
  richiedi: {
    text: 'La tua richiesta è stata chiusa.\nNe hai ancora bisogno?\nPuoi richiederla nuovamente',
    button: 'Richiedi polizza',
  },
  riattiva: {
    text: 'La tua polizza non è più attiva. Hai cambiato idea? Puoi riattivarla senza firmare un nuovo contratto: clicca su RIATTIVA POLIZZA entro il ',
    button: 'Riattiva polizza',
  },
  sospesa: {
    title: 'Controlla lo stato dei tuoi pagamenti',
    count: 'Ci risulta il mancato pagamento di n.',
    one: ' premio mensile pari a ',
    several: ' premi mensili pari a ',
    /** Shown when the account that pays the premium is wrong or closed. */
    wrongAccount: ` perché il tuo conto corrente risulta errato.\nPer regolarizzare i tuoi pagamenti verifica l'IBAN del conto corrente d'appoggio e modificalo.\nTi ricordiamo che il conto corrente deve essere intestato a te e avere saldo sufficiente perché il prossimo tentativo di addebito possa andare a buon fine.\n${unpaid}.`,
    /** Shown when the account exists but the bank couldn't collect the premium. */
    notCollected: `.\nRegolarizza subito i tuoi pagamenti, per farlo puoi:\n- controllare il saldo del conto corrente di appoggio e, in caso, effettuare un versamento con la cifra necessaria per il pagamento\n- cambiare il conto corrente di appoggio con uno nuovo che abbia una capienza sufficiente per il pagamento.\n${unpaid} cliccando su Modifica Polizza.`,
  },
  inDisattivazione: {
    request: 'Come hai richiesto, la tua polizza',
    end: ' non sarà più attiva dalle 24:00 del ',
  },
  insolutoDrawer: {
    title: 'ATTENZIONE',
    button: 'Ok, disattivo i pacchetti',
    notCollected: 'La tua polizza è sospesa per insoluto',
    wrongAccount: 'La tua polizza è sospesa per conto corrente errato',
    content: [
      'Puoi accedere alla modifica della polizza solo per disattivare i tuoi pacchetti assicurativi e così chiuderla.',
      'Se desideri ancora usufruire della tua Dudedaz Iderid regolarizza i tuoi pagamenti.',
    ],
  },
  facts: {
    state: 'Stato',
    expiry: 'Scadenza',
    dossier: 'Numero pratica Zynera',
    company: 'Compagnia assicurativa',
    companyName: 'Mavrel assurance risk',
    companyDossier: 'Numero pratica compagnia assicurativa',
    iban: 'IBAN conto corrente collegato',
    modify: 'Modifica',
  },
  packs: {
    title: 'Composizione polizza',
    premium: 'Premio mensile',
    active: 'Pacchetti attivi',
    offers: 'Pacchetti disponibili',
    available: 'Disponibile',
  },
  modify: 'Modifica polizza',
  doc: 'Documenti',
  informationSet: 'Set informativo (PDF)',
  pack: {
    coverage: 'Livello di copertura',
    current: 'Livello di copertura attuale',
    next: 'Nuovo livello di copertura',
    expiry: 'Scadenza',
  },
};
