export const texts = {
  conto: {
    description: 'Descrizione movimento',
    amount: 'Importo',
    reason: 'Causale',
    date: 'Data valuta',
    sender: 'Ordinante',
    receiver: 'Beneficiario',
  },
  carta: {
    description: 'Descrizione',
    date: 'Data',
    amount: 'Importo',
    currencyAmount: 'Importo in valuta',
    repayment: 'Rimborso',
    rate: 'Rate',
    tan: 'TAN',
    taeg: 'Costo totale promozionale',
    deze: 'Importo totale dovuto',
    comm: 'Commissione',
  },
  changeableFor: "Opzione valida fino a 3 giorni dall'acquisto",
  payInInstalments: 'Rateizza con Tolvena',
};
