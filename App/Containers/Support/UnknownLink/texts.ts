import { fromContent } from '../../../Utils/contentText';

export const texts = {
  title: fromContent(0, 'Link inesistente'),
  text: fromContent(0, 'La pagina che cerchi non esiste o non è più disponibile.', 'subtitle'),
  button: 'Vai alla Home',
};
