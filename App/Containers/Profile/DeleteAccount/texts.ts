import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Il tuo account'),
  button: fromContent(1, 'Elimina account'),
  body: '<p>In questa sezione puoi eliminare il tuo account, questo vuol dire che se procedi, <b>non potrai più accedere in App e in Area clienti web</b> con le credenziali (username e password) che avevi impostato.</p><p></p><p>Ti ricordiamo inoltre che <b>non potrai</b>:</p><ul><li>gestire i tuoi prodotti e servizi in autonomia</li><li>ricevere notifiche push per autorizzare operazioni dispositive</li><li>scoprire i vantaggi e promozioni dedicate a te</li></ul>',
  question: fromContent(1, 'Se procedi non potrai più accedere in App e Area Clienti web.', 'subtitle'),
  cancel: 'Annulla',
  confirm: 'Conferma',
  unprepared: 'Errore nel servizio, riprovare più tardi',
  failed: 'Errore!',
  confirmation: { title: 'Il tuo account è stato eliminato', button: 'Esci' },
};
