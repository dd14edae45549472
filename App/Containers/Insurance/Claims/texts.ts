import { fromContent } from '../../../Utils/contentText';
import { settings } from '../../../Utils/settings';

const { claims } = settings;

const call = (whom: string, number: string, fromAbroad: string) =>
  `Per contattare ${whom} chiama il numero verde ${number}, o il ${fromAbroad} dall’estero, ${claims.hours}.`;

export const texts = {
  title: fromContent(0, 'Denuncia un sinistro'),
  back: 'Indietro',
  howTo: {
    link: fromContent(0, 'Come funziona?', 'subtitle'),
    text: fromContent(0, 'Scegli il pacchetto assicurativo, troverai i contatti utili per aprire il sinistro.', 'text'),
    button: 'Ok, ho capito!',
  },
  report: 'Per denunciare un sinistro:',
  contacts: call('Mavrel, la compagnia del Gruppo,', claims.number, claims.numberFromAbroad),
  /** Claims for cards go to another company with its own phone numbers. */
  cardContacts: call('il servizio di assistenza per le carte', claims.cardsNumber, claims.cardsNumberFromAbroad),
  documents: 'Inviare documentazione',
  ways: [
    ['Posta: ', claims.address],
    ['Mail: ', claims.email],
    ['Fax: ', claims.fax],
  ] as const,
};
