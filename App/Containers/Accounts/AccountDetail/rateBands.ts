import { centsOf, formatEuros, formatPercent } from '../../../Utils/amounts';
import type { TariffEntry } from '../../Products/accountTariff';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';

const texts = allTexts.C_DEP;

/** The tariff writes "2.50": as many hundredths as an amount has cents. */
const percent = ({ value }: TariffEntry) => (value ? formatPercent(centsOf(value)) : '');

/** What the balance earns: at one rate, or above a bound at a second one. The bounds are euros. */
export function rateBands(tariff: TariffEntry[], balance: number): { label: string; value: string }[] {
  const bands = tariff.filter(({ name }) => name === 'TASSO_CREDITORE_ANNUO');
  const first = bands.find(({ minAmount }) => minAmount === 0);
  if (!first) {
    if (bands.length > 0) throw new Error('No rate for the first euro');
    return [{ label: texts.rate, value: '' }];
  }
  const bound = Number(first.maxAmount);
  const second = bands.find(({ minAmount }) => Number(minAmount) > 0 && Number(minAmount) > bound);
  if (!second || balance <= Number(second.minAmount) * 100) return [{ label: texts.rate, value: percent(first) }];
  return [
    { label: `${texts.rateUpTo}${formatEuros(bound * 100)}`, value: percent(first) },
    { label: `${texts.rateOn}${formatEuros(balance - bound * 100)}`, value: percent(second) },
  ];
}
