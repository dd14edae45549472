/** How often an account gets a statement. `value` is the number of months, as text. */
export const periodicities = [
  { value: '1', label: '1 mese' },
  { value: '3', label: '3 mesi' },
  { value: '6', label: '6 mesi' },
  { value: '12', label: '12 mesi' },
];
