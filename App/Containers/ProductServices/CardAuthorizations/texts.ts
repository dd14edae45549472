export const texts = {
  intro: {
    back: 'Servizi e impostazioni',
    title: 'Autorizzazioni',
    button: 'Modifica autorizzazioni',
    state: 'Stato della carta',
    pause: 'Metti in pausa',
    resume: 'Riattiva',
    help: 'Come funziona?',
    helpText:
      "Puoi decidere di:\n- bloccare temporaneamente gli acquisti e prelievi della tua carta\n- abilitare o disabilitare la carta per gli acquisti online \n- abilitare o disabilitare la carta \n- modificare l'area geografica in cui la tua carta può essere utilizzata",
  },
  ecommerce: 'Acquisti e-commerce',
  gambling: 'Siti MCC Gambling',
  area: 'GEO Control',
  choice: { title: 'Modifica autorizzazioni', back: 'Gestione autorizzazioni', next: 'Avanti' },
  recap: { title: 'Riepilogo', back: 'Modifica le autorizzazioni', next: 'Conferma con OTP' },
  cancelDrawer: {
    title: 'Abbandona la modifica autorizzazioni',
    text: 'Annullando la modifica autorizzazioni perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di modifica autorizzazioni?',
  },
  done: { title: 'Hai modificato le\nautorizzazioni della tua carta!', toSettings: 'Torna a Servizi e Impostazioni' },
};

/** Where a card works, by the bank's codes. */
export const areas: Record<string, string> = { I: 'Italia', E: 'Europa', W: 'Mondo' };
