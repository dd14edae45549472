import { cardState } from './cardState';

test.each([
  ['Attiva', undefined],
  ['Attiva', { causaleBloccoCarta: 'W' }],
  ['Da attivare', { bloccoCarta: true, cartaSbloccabile: true, causaleBloccoCarta: 'W' }],
  [undefined, { bloccoCarta: true, cartaSbloccabile: false, causaleBloccoCarta: 'W' }],
  [undefined, { bloccoCarta: true, cartaSbloccabile: true, causaleBloccoCarta: 'P' }],
  ['Bloccata', { cartaScaduta: true }],
  ['Bloccata', { bloccoCarta: true, cartaScaduta: true, causaleBloccoCarta: 'P' }],
  ['Scaduta', { bloccoCarta: true, cartaScaduta: true, causaleBloccoCarta: 'W' }],
])('%s: %j', (text, card) => expect(cardState(card).text).toBe(text));
