import { formatEuros, formatPercent, readCents } from '../../../Utils/amounts';
import type { TariffEntry } from '../../Products/accountTariff';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';

const texts = allTexts.C_DEP;

/** The tariff contains rates as "2.50". `readCents` turns them into the hundredths that `formatPercent` expects. */
const percent = ({ value }: TariffEntry) => formatPercent(readCents(value)) ?? '';

/**
 * The interest rates that apply to a balance in cents: two rates if the balance exceeds the first band's limit. The
 * tariff's limits are in euros. Throws if the tariff has rates, but none that starts at 0 euros.
 */
export function rateBands(tariff: TariffEntry[], balance: number): { label: string; value: string }[] {
  const bands = tariff.filter(({ name }) => name === 'TASSO_CREDITORE_ANNUO');
  const first = bands.find(({ minAmount }) => readCents(minAmount) === 0);
  if (!first) {
    if (bands.length > 0) throw new Error('No rate for the first euro');
    return [{ label: texts.rate, value: '' }];
  }
  const limit = Number(first.maxAmount);
  const second = bands.find(({ minAmount }) => Number(minAmount) > 0 && Number(minAmount) > limit);
  if (!second || balance <= Number(second.minAmount) * 100) return [{ label: texts.rate, value: percent(first) }];
  return [
    { label: `${texts.rateUpTo}${formatEuros(limit * 100)}`, value: percent(first) },
    { label: `${texts.rateOn}${formatEuros(balance - limit * 100)}`, value: percent(second) },
  ];
}
