import { fromContent } from '../../../Utils/contentText';
import { catalogue, explanationOfDebitCard } from './catalogue';
import type { AlertCode } from './catalogue';
import type { SmsPage } from './smsPages';

export const texts = {
  title: 'Notifiche e SMS',
  back: 'Indietro',
  state: 'Stato',
  phone: 'Numero di cellulare',
  turnOn: 'Attiva',
  turnOff: 'Disattiva',
  modify: 'Modifica',
  notLoaded: 'Informazione al momento non disponibile',
  retry: 'Riprova',
  accountThreshold: 'Importo soglia',
  threshold: 'Soglia di notifica',
  steps: {
    phone: { title: 'Inserisci il numero di\ncellulare', label: 'Cellulare (+39)' },
    account: {
      on: "Attiva l'Avviso di\nsuperamento soglia",
      change: 'Modifica il servizio di superamento soglia',
      back: 'Notifiche SMS',
      label: 'Importo soglia (€)',
    },
    promotions: { title: 'Scegli come ricevere la\npromozione rateale', back: 'Cellulare' },
    threshold: {
      title: 'Decidi la soglia',
      back: 'Numero di cellulare',
      question: 'Quando vuoi ricevere una notifica?',
      own: 'Voglio impostare una soglia',
      label: 'Soglia di notifica (€)',
    },
    recap: { title: 'Riepilogo', back: 'Soglia di notifica' },
  },
  next: 'Avanti',
  confirm: 'Conferma',
  confirmChange: 'Conferma modifica',
  confirmByCode: 'Conferma con OTP',
  done: { on: 'Attivazione completata!', change: 'Modifica completata!', off: 'Disattivazione completata!' },
  busy: 'Qualcosa è andato storto, riprova in un secondo momento.',
  cancelDrawer: {
    title: "Abbandona l'attivazione del servizio.",
    text: "Annullando l'attivazione del servizio perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare il processo di attivazione del servizio?",
  },
};

const placed = (place: number | undefined, builtIn: string, field?: 'subtitle' | 'text') =>
  place === undefined ? builtIn : fromContent(place, builtIn, field);

function alertTexts({ product, places }: SmsPage, code: AlertCode) {
  const { title, off, explanation } = catalogue[code];
  const about = typeof places.about === 'number' ? places.about : places.about[code];
  const end = typeof places.off === 'number' ? places.off : places.off?.[code];
  return {
    title: placed(about, title),
    link: placed(about, 'Come funziona?', 'subtitle'),
    explanation: placed(about, product === 'C_DEB' ? explanationOfDebitCard : explanation, 'text'),
    off: { title: placed(end, off.title), text: placed(end, off.text, 'subtitle') },
  };
}

/** The texts for one product. Each product's content document has them in different positions. */
export function textsFor(row: SmsPage) {
  const { places } = row;
  const { steps, done } = texts;
  const codes = Object.keys(row.alerts) as AlertCode[];
  return {
    title: fromContent(0, texts.title),
    steps: {
      phone: placed(places.phone, steps.phone.title),
      accountOn: placed(places.phone, steps.account.on),
      accountChange: placed(places.phoneOfChange, steps.account.change),
      promotions: placed(places.promotions, steps.promotions.title),
      threshold: placed(places.threshold, steps.threshold.title),
      recap: placed(places.recap, steps.recap.title),
    },
    done: {
      on: fromContent(places.done.on, done.on),
      change: fromContent(places.done.change, done.change),
      off: fromContent(places.done.off, done.off),
    },
    alerts: Object.fromEntries(codes.map((code) => [code, alertTexts(row, code)])) as Record<
      AlertCode,
      ReturnType<typeof alertTexts>
    >,
  };
}
