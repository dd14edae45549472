import type { CmsDocument } from '../../App/Models/content';

export const insurance: Record<string, CmsDocument> = {
  '/private/polizze-assicurative/polizza-libera/dettaglio.contents.json': {
    areaZero: {
      components: [
        {
          title: 'Dettaglio polizza libera',
          customParameters: [
            { key: 'titolo1', value: 'La tua polizza cambia con te' },
            { key: 'testo1', value: 'Aggiungi o togli un pacchetto quando vuoi: paghi solo quello che ti protegge.' },
          ],
        },
      ],
    },
  },
};
