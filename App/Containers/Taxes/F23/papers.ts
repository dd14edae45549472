import type { PaperForm } from '../../Payments/PaperPicture';

/** The fields of the paper F23, for the picture that shows where a field is. */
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
