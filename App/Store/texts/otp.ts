/*
 * Holds the Italian texts for entering a confirmation code.
 */
import type { TextTree } from './tree';

/**
 * `error2` and `error4` differ just in the length they quote, 6 or 8 digits, so the one shown must
 * match the length that was checked.
 */
export const otpTexts = {
  label: 'Codice di conferma',
  // The link `cta` follows it directly.
  mediumText: "Non hai ricevuto l'SMS? ",
  error1: 'Deve essere inserito il codice di verifica',
  error2: 'Il codice di verifica deve essere di 6 numeri',
  error3: 'Il codice di verifica deve essere composto di soli numeri',
  error4: 'Il codice di verifica deve essere di 8 numeri',
  cta: "Manda di nuovo l'SMS",
  drawer: {
    title: 'Oops!',
    text: 'Il codice OTP non è corretto. Hai superato il\nnumero massimo di tentativi.',
    button: 'Torna alla login',
  },
} satisfies TextTree['otp'];
