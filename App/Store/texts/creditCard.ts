import type { TextTree } from './tree';

export const creditCardTexts = {
  cardPinRequest: {
    drawerTitle: 'Riemissione PIN',
    cancel: 'Annulla',
    drawerText: 'Proseguendo invierai una richiesta di riemissione PIN per la tua Carta di credito',
    drawerButton: 'Conferma con OTP',
    title: 'Hai richiesto\n un nuovo PIN!',
    text: 'Ti abbiamo inviato una email con tutte le informazioni su come procedere\n',
    button1: 'Torna alle impostazioni',
    button2: 'Torna a Conti e carte',
  },
  cardActivation: {
    drawerTitle: 'Attivazione carta di credito',
    cancel: 'Annulla',
    drawerText: 'Proseguendo attiverai la tua carta di credito',
    drawerButton: 'Conferma con OTP',
    successText: 'Carta di credito attivata',
    text: '',
  },
} satisfies Partial<TextTree['creditCard']>;
