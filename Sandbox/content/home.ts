import type { CmsDocument, CmsComponent } from '../../App/Models/content';

const titled = (...components: CmsComponent[]): CmsDocument => ({ areaZero: { components } });

export const home: Record<string, CmsDocument> = {
  '/private/conti-e-carte.contents.json': {
    area: {
      components: [
        {
          title: 'Un conto che ti semplifica la vita',
          text: '<ul><li>Canone di 2 euro al mese, sempre</li><li>Bonifici e prelievi senza pensieri</li><li>Lo apri dall’app, con il tuo documento</li></ul>',
        },
        {
          title: 'La carta del tuo conto',
          text: '<ul><li>Paghi e prelevi in tutto il mondo</li><li>La metti in pausa quando vuoi</li><li>Scegli tu i limiti di spesa</li></ul>',
        },
        {
          title: 'La carta che ti dà respiro',
          text: '<ul><li>Paghi oggi, rimborsi come preferisci</li><li>Vedi subito ogni acquisto</li><li>Sconti nei negozi convenzionati</li></ul>',
        },
      ],
    },
  },
  '/private/message-box.contents.json': { area: { components: [{ title: 'I tuoi messaggi' }] } },

  '/private/conti-e-carte/conto-corrente/movimenti.contents.json': titled({ title: 'Movimenti del conto' }),
  '/private/conti-e-carte/conto-deposito/movimenti.contents.json': titled({ title: 'Movimenti del deposito' }),
  '/private/conti-e-carte/carta-di-credito/movimenti.contents.json': titled({ title: 'Movimenti della carta' }),
  '/private/prestiti/trivex/movimenti.contents.json': titled({ title: 'Movimenti della linea' }),

  '/messaggio-deeplink.contents.json': titled({
    subtitle:
      'Il collegamento che hai aperto non porta più da nessuna parte. Dall’app trovi tutto quello che ti serve.',
  }),

  /** Maps paths of the bank's website to the app's screens. */
  '/web-app-mapping.contents.json': titled({
    customParameters: [
      { key: 'area-clienti/conti', value: 'Home' },
      { key: 'area-clienti/conti/movimenti', value: 'BankAccountTransactionHistory' },
      { key: 'area-clienti/carte/movimenti', value: 'CreditCardTransactionHistory' },
      { key: 'appBD/webapp/digital-bank-customer-login/modificaPassword', value: 'Recovery' },
    ],
  }),
};
