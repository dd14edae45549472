import { formatEuros } from '../../../Utils/amounts';
import type { TariffEntry } from '../../ProductServices/accountTariff';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';

const texts = allTexts.C_DEP;

/** "2.50" as "2,5", "3.05" as "3": one decimal at most, and none when it is zero. */
function shortRate(value: string | null | undefined): string {
  const [whole = '', decimals = ''] = (value ?? '').split('.');
  const [first = '0'] = decimals;
  return first === '0' ? whole : `${whole},${first}`;
}

const percent = (value: string | null | undefined) => [shortRate(value), '%'].filter(Boolean).join(' ');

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
  if (!second || balance <= Number(second.minAmount) * 100) return [{ label: texts.rate, value: percent(first.value) }];
  return [
    { label: `${texts.rateUpTo}${formatEuros(bound * 100)}`, value: percent(first.value) },
    { label: `${texts.rateOn}${formatEuros(balance - bound * 100)}`, value: percent(second.value) },
  ];
}
