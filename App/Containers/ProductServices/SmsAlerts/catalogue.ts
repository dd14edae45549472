import { settings } from '../../../Utils/settings';

export type AlertCode = 'DISPO' | 'ASSBON' | 'UTIL' | 'PROMOINST' | 'EVASTA' | 'AVVSALDO';

interface AlertTexts {
  title: string;
  /** The title in the list of alerts, if it differs from `title`. */
  rowTitle?: string;
  /** The alert's name in the button that switches it on, if it differs from `title`. */
  inButton?: string;
  off: { title: string; text: string };
  explanation: string;
}

/** In cents. The bank sends no SMS about credit card payments below this amount. */
export const MIN_CARD_THRESHOLD = 5000;

const { availabilitySmsNumber, instalmentSmsNumber } = settings;

export const catalogue: Record<AlertCode, AlertTexts> = {
  DISPO: {
    title: 'Disponibilità',
    off: {
      title: 'Vuoi disattivare gli SMS disponibilità?',
      text: "Proseguendo disattiverai l'invio degli SMS del servizio disponibilità.",
    },
    explanation: `Con questo servizio puoi conoscere la tua disponibilità in ogni momento inviando un sms al numero verde ${availabilitySmsNumber} scrivendo:\nDISPONIBILE (spazio)\ngli ultimi 4 numeri della tua carta.\nRiceverai un SMS gratuito con la disponibilità residua della tua carta di credito.`,
  },
  ASSBON: {
    title: 'Bonifico o assegno',
    inButton: 'assegno/bonifico',
    off: {
      title: 'Vuoi disattivare gli SMS bonifico/assegno?',
      text: "Proseguendo disattiverai l'invio degli SMS del servizio bonifico/assegno.",
    },
    explanation: `Attiva il servizio per richiedere un assegno o un bonifico con un sms al numero ${availabilitySmsNumber}.\nSe rimborsi con addebito diretto su conto corrente scrivi:\nbonifico (spazio) gli ultimi 4 numeri della tua carta (spazio) l'importo richiesto\n\nSe rimborsi con bollettino scrivi:\nassegno (spazio) gli ultimi 4 numeri della tua carta (spazio) l'importo richiesto`,
  },
  UTIL: {
    title: 'Antifrode',
    off: {
      title: 'Vuoi disattivare gli SMS antifrode?',
      text: "Proseguendo disattiverai l'invio degli SMS del servizio antifrode.",
    },
    explanation: `Ricevi una notifica gratuita a ogni utilizzo superiore a ${MIN_CARD_THRESHOLD / 100} Euro o imposta una soglia personalizzata, avrai tutti gli aggiornamenti sui tuoi acquisti e prelievi. In caso di utilizzi in una valuta diversa dall’Euro ma appartenente all’UE, il messaggio antifrode riporterà anche la maggiorazione percentuale sugli ultimi tassi di cambio di riferimento in euro disponibili, pubblicati dalla Banca Centrale Europea (BCE)`,
  },
  PROMOINST: {
    title: 'Promozioni',
    off: {
      title: 'Vuoi disattivare gli SMS promozioni?',
      text: "Proseguendo disattiverai l'invio degli SMS del servizio promozioni.",
    },
    explanation:
      'Attiva il servizio, per ricevere via sms una proposta di rateizzazione promozionale (in 3, 6, 9, 12 rate) su ogni acquisto o prelievo superiore ai 100 €',
  },
  EVASTA: {
    title: 'Cambio e Salto Rata',
    rowTitle: 'Opzione Cambio / Salto Rata',
    off: {
      title: 'Vuoi disattivare gli SMS cambio/salto rata?',
      text: "Proseguendo disattiverai l'invio degli SMS del servizio cambio/salto rata.",
    },
    explanation: `Attivando questo servizio potrai usufruire del cambio/salto rata via SMS:\n\nCambio rata\nInvia un SMS al numero ${instalmentSmsNumber} con il seguente testo: cambio numero pratica xxx.\nInserendo al posto di numero pratica il tuo numero di pratica (che trovi in ogni comunicazione Zynera) ed al posto di xxx il valore della rata che desideri pagare (senza decimali, compreso tra la tua rata minima e la tua rata massima).\n\nSalto rata\nInvia un SMS al numero ${instalmentSmsNumber} con il seguente testo: salto numero pratica. Inserendo al posto di numero pratica il tuo numero pratica (che trovi in ogni comunicazione Zynera).\n\nIl servizio SMS è gratuito ed attivo 24 ore su 24. Il costo degli SMS inviati è in base al proprio piano tariffario.`,
  },
  AVVSALDO: {
    title: 'Avviso superamento\nsoglia',
    off: {
      title: "Disattiva l'Avviso\ndi superamento soglia",
      text: 'Se disattivi il servizio, non riceverai più un sms al superamento della soglia scelta.',
    },
    explanation:
      'Il servizio Avviso superamento soglia ti permette di sapere in tempo reale quando il saldo del tuo conto corrente scende sotto un determinato importo.\nSarai tu a decidere la soglia sotto la quale essere avvisato!',
  },
};

/** The antifraud text for debit cards: the bank reports all their payments, not only those above a minimum amount. */
export const explanationOfDebitCard =
  'Ricevi una notifica gratuita a ogni utilizzo o imposta una soglia personalizzata, avrai tutti gli aggiornamenti sui tuoi acquisti e prelievi. In caso di utilizzi in una valuta diversa dall’Euro ma appartenente all’UE, il messaggio antifrode riporterà anche la maggiorazione percentuale sugli ultimi tassi di cambio di riferimento in euro disponibili, pubblicati dalla Banca Centrale Europea (BCE)';

export const isAlertCode = (code: string | null | undefined): code is AlertCode => !!code && code in catalogue;

/** True for the two alerts kept by the digital bank, even for credit products. The older servlets keep the others. */
export const isOfChannel = (code: AlertCode): boolean => code === 'UTIL' || code === 'AVVSALDO';
