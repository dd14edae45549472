import { formatEuros } from '../../Utils/amounts';
import { printDate } from '../../Utils/dates';
import { typologyLabels } from './filters';
import type { ListFilters } from './filters';
import { periods } from './periods';

/** "dal 01/03/2027 al 31/03/2027", "da 10,00 € a 50,00 €", or what is known of it. */
const range = (article: 'l' | '', from: string, to: string): string =>
  [from && `da${article} ${from}`, to && `${from ? '' : 'fino '}a${article} ${to}`].filter(Boolean).join(' ');

const euros = (cents?: number | null) => (cents == null ? '' : formatEuros(cents));

interface Boxes {
  title: string;
  entries: string[];
}

/** The shorter of "senza …" and "solo …". */
function sayBoxes(unticked: string[], entries: string[]): string | false {
  const ticked = entries.filter((entry) => !unticked.includes(entry));
  if (ticked.length > 0 && ticked.length < unticked.length) return `solo ${ticked.join(', ')}`;
  return unticked.length > 0 && `senza ${unticked.join(', ')}`;
}

/** What a list is limited to, for its heading: whoever misses something there has to know where it may be. */
export function sayLimits(filters: ListFilters, of: keyof typeof typologyLabels, boxes: Boxes[] = []): string {
  const { periodicity, startDay, endDay, minAmount, maxAmount, typology = 'eu', unticked = {} } = filters;
  return [
    periodicity === 'custom' ? range('l', printDate(startDay), printDate(endDay)) : periodicity && periods[periodicity],
    typology !== 'eu' && typologyLabels[of][typology],
    range('', euros(minAmount), euros(maxAmount)),
    filters.operator,
    filters.azienda,
    ...boxes.map(({ title, entries }) => sayBoxes(unticked[title] ?? [], entries)),
  ]
    .filter(Boolean)
    .join(' · ');
}
