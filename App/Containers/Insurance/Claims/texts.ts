import { settings } from '../../../Utils/settings';

const { claims } = settings;

const call = (whom: string, number: string, fromAbroad: string) =>
  `Per contattare ${whom} chiama il numero verde ${number}, o il ${fromAbroad} dall’estero, ${claims.hours}.`;

export const texts = {
  title: 'Denuncia un sinistro',
  back: 'Indietro',
  howTo: 'Come funziona?',
  howToModal: {
    text: 'Scegli il pacchetto assicurativo, troverai i contatti utili per aprire il sinistro.',
    button: 'Ok, ho capito!',
  },
  section1: 'Per denunciare un sinistro:',
  content1: call('Mavrel, la compagnia del Gruppo,', claims.number, claims.numberFromAbroad),
  /** Of insured cards another company takes care. */
  content3: call('il servizio di assistenza per le carte', claims.cardsNumber, claims.cardsNumberFromAbroad),
  section2: 'Inviare documentazione',
  ways: [
    ['Posta: ', claims.address],
    ['Mail: ', claims.email],
    ['Fax: ', claims.fax],
  ] as const,
};
