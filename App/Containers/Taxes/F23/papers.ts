import type { PaperForm } from '../Form/HelpDrawer';

/** The paper form, for the help on a field. */
export const papers: PaperForm[] = [
  {
    title: 'DATI DEL VERSAMENTO',
    rows: [
      [
        ['officeCode', '6. ufficio o ente: codice'],
        ['subOfficeCode', '6. sub. codice'],
        ['zoneCode', '7. cod. territoriale'],
      ],
      [
        ['complainCode', '8. contenzioso'],
        ['descriptionCode', '9. causale'],
      ],
      [
        ['year', "10. estremi dell'atto: anno"],
        ['number', "10. estremi dell'atto: numero"],
      ],
      [
        ['tributeCode', '11. codice tributo'],
        ['description', '12. descrizione'],
        ['amount', '13. importo'],
        ['recipientCode', '14. cod. destinatario'],
      ],
    ],
  },
];
