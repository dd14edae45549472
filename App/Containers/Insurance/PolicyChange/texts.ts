export const texts = {
  levels: {
    includes: 'Cosa include?',
    current: 'Attuale',
    monthly: '€ al mese',
  },
  includesModal: { title: 'Che cosa include?', button: 'Ok, ho capito!' },
  recap: {
    premium: 'Nuovo importo premio mensile',
    extra: 'Il tuo prossimo importo mensile avrà un importo aggiuntivo di ',
    why: 'Perché?',
    held: 'Pacchetti attivi',
    until: 'fino al',
  },
  whyModal: {
    title: 'Perché?',
    text: [
      'Hai aggiunto un nuovo pacchetto assicurativo o hai modificato il livello di copertura durante il corso del mese.',
      'Per garantirti subito la protezione la nuova copertura sarà attiva dalle 24 oggi ma il suo pagamento avverrà solo alla scadenza del prossimo premio mensile.',
      "L'importo è calcolato in proporzione al numero dei giorni compresi tra la data di attivazione e la data di pagamento del premio mensile.",
    ],
    button: 'Ok, ho capito!',
  },
  confirm: { password: 'Conferma con PASSWORD', code: 'Conferma con OTP' },
  confirmation: {
    text: 'Nella sezione documenti troverai la nuova scheda assicurativa',
    link: 'Vai a documenti',
    finish: 'Ho finito, torna alla polizza',
    goOn: 'Continua a modificare la polizza',
  },
  packPage: { title: 'Polizza', button: 'Ok, capito' },
  problems: {
    outOfService: 'Il servizio è momentaneamente fuori uso, riprova più tardi.',
    unprepared: 'Si è verificato un errore nel servizio.',
    wrongPassword: 'Password non valida!',
    wrongCode:
      'OTP errato! Per procedere è necessario inserire la password temporanea di 6 cifre che abbiamo inviato sul tuo telefono',
    goToAccount: 'Si è verificato un problema. Torna al tuo conto per accedere alla tua polizza.',
    unknown: 'Non sappiamo se la modifica è andata a buon fine. Controlla qui i tuoi pacchetti prima di riprovare.',
  },
};
