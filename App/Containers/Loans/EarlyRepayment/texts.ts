import { fromContent } from '../../../Utils/contentText';

export const texts = {
  intro: {
    title: fromContent(0, 'Estinzione anticipata'),
    back: 'Indietro',
    text: fromContent(0, "Puoi richiedere l'estinzione anticipata del saldo del tuo prestito online.", 'text'),
    asked: fromContent(
      1,
      "Hai già richiesto il saldo del tuo prestito. Trovi tutti i dettagli e le informazioni nella email di riepilogo che ti abbiamo inviato. Non hai ricevuto l'email? Contattaci o vai nell'agenzia più vicina a te",
      'text',
    ),
    button: 'Richiedi Estinzione anticipata',
  },
  funds: {
    title: fromContent(2, 'Provenienza fondi'),
    back: 'Estinzione anticipata',
    next: 'Avanti',
    text: fromContent(
      2,
      'Al fine di adempiere agli obblighi normativi in materia di adeguata verifica della clientela per il contrasto del riciclaggio e del finanziamento al terrorismo (D.Lgs 231/2007 e successive modifiche) ti chiediamo di indicarci la provenienza dei fondi che utilizzerai per effettuare il saldo',
      'text',
    ),
    field: 'Provenienza fondi',
    reason: 'Specifica Provenienza Fondi',
  },
  recap: {
    title: fromContent(3, 'Riepilogo'),
    back: 'Provenienza fondi',
    next: 'Conferma',
    text: fromContent(
      3,
      "Se confermi, entro 24 ore riceverai una email con l'importo da saldare e tutte le istruzioni.\nSe successivamente alla tua richiesta, decidessi di non procedere con l'estinzione e di continuare con il pagamento rateale, è possibile che il prossimo addebito, oltre alla mensilità prevista, includa anche quella precedente.",
      'text',
    ),
  },
  done: {
    title: fromContent(4, 'La tua richiesta è stata inviata!'),
    text: fromContent(4, 'Riceverai una email con le istruzioni per procedere', 'subtitle'),
    button: 'Ok, ho capito',
  },
  cancelDrawer: {
    title: 'Abbandona la richiesta di estinzione anticipata',
    text: 'Annullando la richiesta di estinzione anticipata perderai i progressi fatti e dovrai ricominciare da capo. \r\nSei sicuro di voler annullare il processo di richiesta di estinzione anticipata?',
  },
};
