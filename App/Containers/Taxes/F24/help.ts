const field = 'Inserisci il valore presente nel campo del modello di pagamento, sezione';

export const help = {
  codiceFiscaleCoobligato: { title: 'Codice fiscale coobbligato', text: `${field} CONTRIBUENTE.` },
  identificationCode: { title: 'Codice identificativo', text: `${field} CONTRIBUENTE` },
  officeCode: { title: 'Codice ufficio', text: `${field} CONTRIBUENTE.` },
  actCode: { title: 'Codice atto', text: `${field} CONTRIBUENTE.` },
  operationIdentifier: { title: 'Identificativo operazione', text: `${field} MOTIVO DEL PAGAMENTO.` },
  sectionCode: { title: 'Sezione', text: `${field} MOTIVO DEL PAGAMENTO.` },
  tributeCode: { title: 'Codice tributo', text: `${field} MOTIVO DEL PAGAMENTO.` },
  authorityCode: { title: 'Codice ente', text: `${field} MOTIVO DEL PAGAMENTO.` },
  ravvImmAccSal: { title: 'Ravv-Imm/var-Acc-Saldo', text: `${field} MOTIVO DEL PAGAMENTO.` },
  realEstatesNumber: { title: 'Numero imm', text: `${field} MOTIVO DEL PAGAMENTO.` },
  division: { title: 'Rateaz/Mese rif', text: `${field} MOTIVO DEL PAGAMENTO.` },
  referenceYear: { title: 'Anno di rif', text: `${field} MOTIVO DEL PAGAMENTO.` },
  deduction: { title: 'Detrazione', text: `${field} MOTIVO DEL PAGAMENTO.` },
  debtAmount: { title: 'Importi a debito versati', text: `${field} MOTIVO DEL PAGAMENTO.` },
  creditAmount: { title: 'Importi a credito compensati', text: `${field} MOTIVO DEL PAGAMENTO.` },
  addTribute: {
    title: 'Aggiungi Tributo',
    text: 'Aggiungi tributo finché non hai inserito tutte le righe presenti nella colonna SEZIONE -> CODICE TRIBUTO.',
  },
};

export type HelpKey = keyof typeof help;
