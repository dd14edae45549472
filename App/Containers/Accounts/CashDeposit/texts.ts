interface Piece {
  text: string;
  bold?: boolean;
}

const qrText: Piece[] = [
  { text: 'Al punto Mooney porta con te anche il  ' },
  { text: 'documento di identità ', bold: true },
  { text: 'valido. Ricordati che il QR-Code è valido fino alle ' },
  { text: '23:59 ', bold: true },
  { text: 'di domani e non è riutilizzabile. Per il versamento non saranno accettate banconote da 200€ e 500€.' },
];

const activeText: Piece[] = [
  { text: 'Quando vai al punto Mooney porta con te anche il ' },
  { text: 'documento di identità ', bold: true },
  { text: 'valido. Per il versamento non saranno accettate banconote da 200€ e 500€.' },
];

export const texts = {
  intro: { back: 'Indietro', title: 'Versamento contanti Mooney', button: 'Prenota versamento' },
  help: 'Come funziona?',
  list: 'I tuoi versamenti',
  none: 'Non hai ancora versamenti prenotati',
  use: 'Utilizza',
  active: { back: 'Versamento contanti Mooney', title: 'Il tuo QR-Code', next: 'Scarica PDF', text: activeText },
  step1: { title: 'Versamento contanti Mooney', back: 'Versamento contanti Mooney', next: 'Conferma e vai avanti' },
  step2: { title: "Inserisci l'Importo", back: 'Versamento contanti Mooney', next: 'Conferma importo' },
  step3: { title: 'Riepilogo', back: 'Versamento contanti Mooney', next: 'Conferma con PASSWORD' },
  qr: { title: 'Il tuo QR-Code', back: 'Versamento contanti Mooney', next: 'Scarica PDF', text: qrText },
  labels: {
    name: 'Nome e cognome',
    account: 'Conto Corrente di accredito',
    day: 'Data della richiesta',
    amount: 'Importo versamento',
    field: 'Importo versamento (€)',
  },
  refused: "Non è stato possibile procedere con l'operazione richiesta",
  done: { title: 'Hai generato\nil tuo QR-CODE!', button: 'Torna a Servizi e impostazioni' },
  infoDrawer: {
    title: 'Versare contanti sul tuo conto corrente è facile con Mooney!',
    text: "Decidi l'importo e genera il QR-Code da presentare al punto Mooney.\nPorta con te anche il documento di identità valido. Ricordati che il QR-Code generato è valido fino alle 23:59 del giorno successivo alla richiesta e non è riutilizzabile. Per il versamento non saranno accettate banconote da 200€ e 500€.",
    button: 'Ok, capito',
  },
  cancelDrawer: {
    title: 'Abbandona Versamento contanti Mooney ',
    text: 'Annullando il versamento contanti Mooney perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il versamento contanti Mooney?',
  },
};
