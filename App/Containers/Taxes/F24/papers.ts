import type { PaperForm } from '../../Payments/PaperPicture';

/** The fields of the paper F24, for the picture that shows where a field is. */
export const papers: PaperForm[] = [
  {
    title: 'CONTRIBUENTE',
    rows: [
      [
        ['codiceFiscaleCoobligato', 'codice fiscale del coobbligato'],
        ['identificationCode', 'codice identificativo'],
      ],
      [
        ['officeCode', 'codice ufficio'],
        ['actCode', 'codice atto'],
      ],
    ],
  },
  {
    title: 'MOTIVO DEL PAGAMENTO',
    rows: [
      [['operationIdentifier', 'identificativo operazione']],
      [
        ['sectionCode', 'sezione'],
        ['tributeCode', 'cod. tributo'],
        ['authorityCode', 'codice ente'],
        ['ravvImmAccSal', 'ravv. imm. acc. saldo'],
        ['realEstatesNumber', 'num. imm.'],
      ],
      [
        ['division', 'rateaz. mese rif.'],
        ['referenceYear', 'anno di rif.'],
        ['deduction', 'detrazione'],
        ['debtAmount', 'importi a debito'],
        ['creditAmount', 'importi a credito'],
      ],
    ],
  },
];
