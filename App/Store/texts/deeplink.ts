/*
 * Gives the screen for a dead deep link its built-in Italian texts.
 */
import type { TextTree } from './tree';

export const deeplinkTexts = {
  deeplinkDefaultScreen: {
    title: 'Link inesistente',
    body: 'La pagina che cerchi non esiste o non è più disponibile.',
    button: 'Vai alla Home',
  },
} satisfies TextTree['deeplink'];
