export const texts = {
  changeRepayment: 'Modifica rimborso',
  allRepayments: 'Lista rimborsi',
};
