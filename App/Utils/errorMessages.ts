/** The messages that screens show by name. Those by the bank's codes stand in errorMessagesByCode. */
export const ErrorMessages = {
  errorMessage: 'Non è stato possibile procedere con l’operazione richiesta',
  errAccesso: "Si è verificato un errore nell'accesso all'Area Clienti",
  'appjson.generic': 'Si è verificato un errore nel servizio',
  'appjson.servizi.otp.otpnonvalido': "L'OTP che hai inserito non è corretto",
  'generaCredenzialiCliente.otp.error': 'OTP errato, riprova.',
} as const;
