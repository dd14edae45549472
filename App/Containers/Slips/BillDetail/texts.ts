import { fromContent } from '../../../Utils/contentText';

export const texts = {
  back: 'Lista bollettini',
  buttons: { repeat: 'Ripeti', change: 'Modifica', remove: 'Elimina', save: 'Salva PDF' },
  removal: {
    title: fromContent(2, 'Elimina il bollettino'),
    text: "Conferma l'eliminazione del bollettino",
    button: 'Conferma',
  },
  deleted: fromContent(3, 'Bollettino eliminato con successo'),
  wrongPassword: 'La password inserita non è corretta. Riprova',
  none: 'Per vedere un pagamento, toccalo nella lista.',
};
