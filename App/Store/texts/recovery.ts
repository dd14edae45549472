/*
 * Holds the Italian texts for the first step of data recovery.
 */
import type { TextTree } from './tree';

/**
 * The `\r\n` puts the closing question on its own line; the phone errors are told apart by number
 * alone.
 */
export const recoveryTexts = {
  step1: {
    quitRecovery: {
      title: 'Abbandona il recupero dati',
      text: 'Annullando il recupero dati perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di recupero dati?',
      button: 'Sì, voglio abbandonare',
    },
    phoneNumber: {
      label: 'Cellulare',
      error1: 'Cellulare richiesto',
      error2: 'Cellulare non valido',
      error3: 'Inserire numero di cellulare corretto',
    },
  },
} satisfies TextTree['recovery'];
