/** The messages that screens show by name. Those by the bank's codes stand in errorMessagesByCode. */
export const ErrorMessages = {
  errorMessage: 'Non è stato possibile procedere con l’operazione richiesta',
  errAccesso: "Si è verificato un errore nell'accesso all'Area Clienti",
  'appjson.generic': 'Si è verificato un errore nel servizio',
  'appjson.servizi.otp.otpnonvalido': "L'OTP che hai inserito non è corretto",
  'generaCredenzialiCliente.otp.error': 'OTP errato, riprova.',
} as const;

/** Codes come with prefixes of the service that refused, so they are looked for anywhere in the text. */
const holds = (code: string | null | undefined, ...parts: string[]) => parts.some((part) => code?.includes(part));

export const isBlockingError = (code?: string | null): boolean => holds(code, 'F9011', 'LMDNVALUE', 'F9014');

/** The password typed for an operation was wrong. */
export const isF9011Error = (code?: string | null): boolean => holds(code, 'F9011');
