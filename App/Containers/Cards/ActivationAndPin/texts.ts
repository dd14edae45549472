export const texts = {
  creditActivation: {
    drawerTitle: 'Attivazione carta di credito',
    drawerText: 'Proseguendo attiverai la tua carta di credito',
    success: 'Carta di credito attivata',
  },
  debitActivation: {
    drawerTitle: 'Attiva la carta',
    drawerText: 'Proseguendo attiverai la tua carta di debito',
    success: 'Hai attivato la carta di debito!',
  },
  creditPinRequest: {
    drawerTitle: 'Riemissione PIN',
    drawerText: 'Proseguendo invierai una richiesta di riemissione PIN per la tua Carta di credito',
  },
  debitPinRequest: {
    drawerTitle: 'Riemissione PIN',
    drawerText: 'Proseguendo invierai una richiesta di riemissione PIN per la tua carta di debito',
  },
  confirmWithOtp: 'Conferma con OTP',
  pinRequested: {
    title: 'Hai richiesto\n un nuovo PIN!',
    text: 'Ti abbiamo inviato una email con tutte le informazioni su come procedere\n',
    toSettings: 'Torna alle impostazioni',
    toCards: 'Torna a Conti e carte',
  },
};
