/** Error messages that screens use directly. For the messages to the bank's error codes see errorMessagesByCode.ts. */
export const ErrorMessages = {
  errorMessage: 'Non è stato possibile procedere con l’operazione richiesta',
  errAccesso: "Si è verificato un errore nell'accesso all'Area Clienti",
  'appjson.generic': 'Si è verificato un errore nel servizio',
  'appjson.servizi.otp.otpnonvalido': "L'OTP che hai inserito non è corretto",
  'generaCredenzialiCliente.otp.error': 'OTP errato, riprova.',
} as const;
