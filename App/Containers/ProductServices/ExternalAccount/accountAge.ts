export const accountAgeLabel = 'Da quanti anni hai aperto il conto?';

/** How long ago the account was opened. The bank wants the opening year: the current year minus `value`. */
export const accountAges = [
  { value: 2, label: 'Da meno di 2 anni' },
  { value: 4, label: 'Tra 3 e 4 anni fa' },
  { value: 6, label: 'Tra 5 e 6 anni fa' },
  { value: 10, label: 'Tra 7 e 10 anni fa' },
  { value: 12, label: 'Più di 10 anni fa' },
] as const;
