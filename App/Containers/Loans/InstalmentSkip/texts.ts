import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Indietro',
  title: fromContent(0, 'Salta rata'),
  help: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    title: fromContent(0, 'Come funziona?'),
    text: fromContent(
      0,
      'Puoi saltare le rate e spostarle alla fine del finanziamento. Il numero di rate complessive resterà invariato.',
      'text',
    ),
  },
  allowed: 'Numero salti rata previsti da contratto',
  skipped: 'Numero salti rata effettuati',
  confirm: 'Conferma',
  tooOften: {
    title: 'Hai raggiunto il limite massimo di salti rata.',
    text: 'Al momento non è possibile effettuare altri cambi o salti rata.',
  },
  tooSoon: {
    title: 'Non è trascorso il tempo minimo previsto tra le operazioni.',
    text: 'Come previsto dal tuo contratto, puoi saltare la rata dal ',
  },
  notAllowed: "Non è al momento possibile procedere con l'operazione",
  cancelDrawer: {
    title: 'Abbandona il salto rata',
    text: 'Annullando il salto rata perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di salto rata?',
  },
  done: {
    title: fromContent(1, 'Hai richiesto di saltare\nuna rata!'),
    tracked: 'Hai richiesto di saltare una rata!',
    text: fromContent(1, 'Ti invieremo una email di conferma', 'subtitle'),
    button: 'Torna a Servizi e impostazioni',
  },
};
