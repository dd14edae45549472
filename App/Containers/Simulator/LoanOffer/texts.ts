export const texts = {
  title: 'Prestito Avilo',
  back: 'Home',
  /** The title for sections of the loan offer that have none. */
  sectionTitle: 'titolo',
  recover: {
    title: 'Hai un preventivo da recuperare?',
    text: 'Se hai già fatto un preventivo e vuoi riprendere da dove hai lasciato, sei nel posto giusto!',
    link: 'Recupera il preventivo',
    page: 'Recupera un preventivo',
  },
  countdown: { left: 'Hai ancora: ', over: 'Offerta scaduta', days: 'giorni', hours: 'ore', minutes: 'minuti' },
  button: 'Calcola il prestito',
  heading: 'Realizza i tuoi progetti con un finanziamento 100% online',
};
