import type { Periodicity } from '../../Utils/periods';

export const periods: Record<Periodicity, string> = {
  '3M': 'Ultimi 3 mesi',
  '6M': 'Ultimi 6 mesi',
  custom: 'Personalizzato',
};
