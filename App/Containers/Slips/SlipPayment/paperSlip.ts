import type { PaperForm } from '../../Payments/PaperPicture';

/** The postal slip on paper, for the picture that shows where the code line is. */
export const paperSlip: PaperForm = {
  title: 'CONTI CORRENTI POSTALI',
  rows: [
    [
      ['account', 'sul c/c n.'],
      ['amount', 'di euro'],
    ],
    [['payee', 'intestato a']],
    [
      ['codeline', '<301234567890123456>'],
      ['type', '896>'],
    ],
  ],
};
