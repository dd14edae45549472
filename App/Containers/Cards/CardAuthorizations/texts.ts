import { fromContent } from '../../../Utils/contentText';

export const texts = {
  intro: {
    back: 'Servizi e impostazioni',
    title: fromContent(0, 'Autorizzazioni'),
    button: 'Modifica autorizzazioni',
    state: 'Stato della carta',
    pause: 'Metti in pausa',
    resume: 'Riattiva',
    help: fromContent(0, 'Come funziona?', 'subtitle'),
    helpTitle: fromContent(0, 'Come funziona?'),
    helpText: fromContent(
      0,
      "Puoi decidere di:\n- bloccare temporaneamente gli acquisti e prelievi della tua carta\n- abilitare o disabilitare la carta per gli acquisti online \n- abilitare o disabilitare la carta \n- modificare l'area geografica in cui la tua carta può essere utilizzata",
      'text',
    ),
  },
  ecommerce: 'Acquisti e-commerce',
  gambling: 'Siti MCC Gambling',
  area: 'GEO Control',
  choice: { title: fromContent(1, 'Modifica autorizzazioni'), back: 'Gestione autorizzazioni', next: 'Avanti' },
  recap: { title: fromContent(2, 'Riepilogo'), back: 'Modifica le autorizzazioni', next: 'Conferma con OTP' },
  cancelDrawer: {
    title: 'Abbandona la modifica autorizzazioni',
    text: 'Annullando la modifica autorizzazioni perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di modifica autorizzazioni?',
  },
  done: {
    title: fromContent(3, 'Hai modificato le\nautorizzazioni della tua carta!'),
    toSettings: 'Torna a Servizi e Impostazioni',
  },
};

/** Names for the bank's codes of the areas in which a card works. */
export const areas: Record<string, string> = { I: 'Italia', E: 'Europa', W: 'Mondo' };
