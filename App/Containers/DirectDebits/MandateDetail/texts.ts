import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Addebiti diretti',
  titleSection: 'Dettagli addebito diretto',
  insertDate: 'Data inserimento',
  activationDate: 'Data attivazione',
  closureDate: 'Data chiusura',
  identificationId: 'Codice identificativo',
  intestatario: 'Intestatario',
  conto: 'Conto corrente di addebito',
  type: 'Tipologia di addebito',
  auth1: 'Addebito in via continuativa',
  auth2: 'Singolo addebito',
  rif: 'Riferimento mandato',
  seda: 'Tipologia SEDA',
  whats: "Che cos'è?",
  revokeButton: 'Revoca mandato',
  lockButton: 'Blocca mandato',
  unlockButton: 'Sblocca mandato',
  revoke: {
    title: fromContent(2, 'Revoca mandato'),
    text: fromContent(
      2,
      'Revocando questo mandato non potrai più riattivarlo e dovrai effettuare una nuova richiesta.',
      'subtitle',
    ),
    done: fromContent(3, 'Mandato revocato'),
  },
  lock: {
    title: fromContent(0, 'Conferma il blocco del mandato'),
    text: fromContent(
      0,
      'Una volta bloccato il mandato, il relativo addebito diretto cesserà. Sarà comunque possibile sbloccarlo in ogni momento.',
      'subtitle',
    ),
    done: fromContent(1, 'Mandato bloccato'),
  },
  unlock: {
    title: fromContent(4, 'Conferma sblocco mandato'),
    text: fromContent(
      4,
      "Sbloccando il mandato verrà immediatamente riattivato l'addebito diretto ad esso associato.",
      'subtitle',
    ),
    done: fromContent(5, 'Mandato sbloccato'),
  },
  whatsModal: {
    title: 'Tipologia SEDA',
    button: 'Ok, ho capito!',
    texts: [
      "Identifica i servizi disponibili per l'addebito diretto:",
      "SEDA avanzato\nPuoi revocare o sospendere temporaneamente l'addebito in questa sezione",
      "SEDA\nPer revocare o sospendere l'addebito vai in assistenza e scarica il modulo",
      "No SEDA\nPer revocare o sospendere l'addebito, devi contattare l'azienda che ha emesso il mandato",
    ],
  },
  unprepared: 'Qualcosa è andato storto, riprova in un secondo momento.',
  generic: 'Si è verificato un errore.',
  noMandate: 'Per vedere un addebito diretto, toccalo nella lista degli addebiti.',
};
