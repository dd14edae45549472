import type { CmsDocument } from '../../App/Models/content';

const example = (text: string) =>
  `<p>Messaggio pubblicitario con finalità promozionale. Esempio rappresentativo: ${text} Importo totale del credito \${importoTotaleDelCredito} €, importo totale dovuto \${importoDovutoDalCliente} €. Salvo approvazione di Zynera.</p>`;

/** The legal notes below a simulated loan. There is one for each kind: plain, insured, green, and for an adoption. */
export const simulator: Record<string, CmsDocument> = {
  '/simulatore-pp.contents.json': {
    areaZero: {
      components: [
        {},
        {
          customParameters: [
            {
              key: 'base',
              value: example(
                '${importoRichiesto} € in ${nRateBase} rate da ${rataBase} €, TAN fisso ${tanFisso}, TAEG fisso ${taegFisso}.',
              ),
            },
            {
              key: 'assicurazione',
              value: example(
                '${importoRichiesto} € in ${nRateBase} rate da ${rataBase} €, di cui ${rataSoloAssicurazione} € per l’assicurazione facoltativa, TAN fisso ${tanFisso}, TAEG fisso ${taegFisso}.',
              ),
            },
            { key: 'green', value: '<p>Il prestito green chiede la prova della spesa entro sei mesi.</p>' },
            { key: 'adozione', value: '<p>Per un’adozione non ci sono spese di istruttoria.</p>' },
          ],
        },
        {
          text: '<p>Polizza collettiva di <b>Mavrel assurance</b>. Prima di aderire leggi il set informativo.</p>',
        },
      ],
    },
  },
};
