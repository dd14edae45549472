import type { CmsDocument } from '../../App/Models/content';

/** Documents that differ in the Trivex edition. */
export const trivex: Record<string, CmsDocument> = {
  '/public/pre-login.contents.json': {
    areaZero: {
      components: [
        {
          imgRivedoPath: '/tutto-in-mano-trivex.png',
          title: 'La tua Trivex, in tasca',
          text: 'Quanto puoi ancora spendere e quando scade la rata: apri l’app e lo sai subito.',
        },
        {
          imgRivedoPath: '/piccoli-progetti-trivex.png',
          title: 'Un passo alla volta',
          text: 'Compri oggi e rimborsi un po’ ogni mese: la prossima rata è sempre in vista.',
        },
        {
          imgRivedoPath: '/firma-col-telefono-trivex.png',
          title: 'Un SMS, e stai tranquillo',
          text: 'Attiva gli SMS antifrode: se qualcosa non torna, lo sai subito.',
        },
      ],
    },
  },

  /** The page for printing a payment slip. Trivex credit lines use the same document as credit cards. */
  '/private/conti-e-carte/carta-di-credito/stampa-bollettino.contents.json': {
    areaZero: {
      components: [
        {},
        {},
        {},
        {
          customParameters: [
            { value: 'Stampa il bollettino e portalo in un ufficio postale per pagare la rata della tua Trivex.' },
          ],
        },
      ],
    },
  },
};
