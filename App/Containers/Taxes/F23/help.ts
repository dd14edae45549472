const field = 'Inserisci il valore presente nel campo del modello di pagamento, sezione DATI DEL VERSAMENTO, campo';

export const help = {
  referenceNumber: {
    title: 'Numero di riferimento',
    text: 'Ricordati che devi inserire o il numero di riferimento o il codice fiscale anche se entrambi presenti nel modello cartaceo. Nel caso indichi un numero di riferimento valido, secondo le disposizioni dell’agenzia delle entrate non devono essere presenti i campi: Codice Ufficio/Ente, Subcodice Ufficio/Ente, Codice Territoriale, Codice causale. Nel caso si indichi il CF, secondo le disposizioni dell’agenzia delle entrate devono essere presenti i campi: Codice Ufficio/Ente, Codice Causale.',
  },
  officeCode: { title: 'Codice ufficio ente', text: `${field} 6. UFFICIO O ENTE -> codice` },
  subOfficeCode: { title: 'Sub Codice ufficio ente', text: `${field} 6. UFFICIO O ENTE -> sub. codice` },
  zoneCode: { title: 'Codice Territoriale', text: `${field} 7. COD. TERRITORIALE` },
  complainCode: { title: 'Codice Contenzioso', text: `${field} 8. CONTENZIOSO` },
  descriptionCode: { title: 'Codice causale', text: `${field} 9. CAUSALE` },
  year: { title: 'Anno', text: `${field} 10. ESTREMI DELL'ATTO O DEL DOCUMENTO -> Anno` },
  number: { title: 'Numero', text: `${field} 10. ESTREMI DELL'ATTO O DEL DOCUMENTO -> Numero` },
  tributeCode: { title: 'Codice tributo', text: `${field} 11. CODICE TRIBUTO` },
  amount: { title: 'Importo', text: `${field} 13. IMPORTO` },
  recipientCode: { title: 'Codice destinatario', text: `${field} 14. COD. DESTINATARIO` },
  addTribute: {
    title: 'Aggiungi Tributo',
    text: 'Aggiungi tributi finché non hai inserito tutte le righe presenti nella colonna 11 "codice tributo"',
  },
};

export type HelpKey = keyof typeof help;
