import { formatEuros } from '../../Utils/amounts';
import { printDate } from '../../Utils/dates';
import { periods } from '../../Utils/periods';
import { typologyLabels } from './filters';
import type { ListFilters } from './filters';

/** Returns e.g. "dal 01/03/2027 al 31/03/2027", "da 10,00 €" or, if `from` is empty, "fino a 50,00 €". */
const formatRange = (article: 'l' | '', from: string, to: string): string =>
  [from && `da${article} ${from}`, to && `${from ? '' : 'fino '}a${article} ${to}`].filter(Boolean).join(' ');

const euros = (cents?: number | null) => (cents == null ? '' : formatEuros(cents));

interface Boxes {
  title: string;
  entries: string[];
}

/** Names the unticked entries ("senza …") or the ticked ones ("solo …"), whichever are fewer. */
function describeCheckboxes(unticked: string[], entries: string[]): string | false {
  const ticked = entries.filter((entry) => !unticked.includes(entry));
  if (ticked.length > 0 && ticked.length < unticked.length) return `solo ${ticked.join(', ')}`;
  return unticked.length > 0 && `senza ${unticked.join(', ')}`;
}

/** Describes the active filters for a list's heading, so that customers know why an entry is missing. */
export function describeFilters(filters: ListFilters, of: keyof typeof typologyLabels, boxes: Boxes[] = []): string {
  const { periodicity, startDay, endDay, minAmount, maxAmount, typology = 'eu', unticked = {} } = filters;
  return [
    periodicity === 'custom'
      ? formatRange('l', printDate(startDay), printDate(endDay))
      : periodicity && periods[periodicity].label,
    typology !== 'eu' && typologyLabels[of][typology],
    formatRange('', euros(minAmount), euros(maxAmount)),
    filters.operator,
    filters.azienda,
    ...boxes.map(({ title, entries }) => describeCheckboxes(unticked[title] ?? [], entries)),
  ]
    .filter(Boolean)
    .join(' · ');
}
