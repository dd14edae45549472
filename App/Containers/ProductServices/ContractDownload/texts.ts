export const texts = {
  prestitoPersonale: 'Copia contratto Prestito personale',
  contoCorrente: 'Copia contratto Conto corrente',
  contoDeposito: 'Copia contratto Conto Deposito',
  cartaCredito: 'Copia contratto Carta di credito',
  cartaDebito: 'Copia contratto Conto corrente / Carta di debito',
  cqs: 'Copia contratto Cessione del quinto',
  creditoRotativo: 'Copia contratto Credito rotativo',
  tolvena: 'Copia contratto Tolvena',
  insurance: 'Copia contratto Assicurazione',
  lcp: 'Copia contratto Linea di Credito Privativa',
  trivex: 'Copia contratto Trivex',
  paperCopy: {
    title: 'Richiedi contratto',
    text: 'Sono trascorsi 12 mesi dalla sottoscrizione del contratto, per questo motivo la copia in formato digitale non è disponibile. Puoi richiedere la copia cartacea per ricevere il documento al tuo indirizzo di casa.',
    button: 'Richiedi copia cartacea',
  },
};
