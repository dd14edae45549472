import { groupThousands } from '../../../Utils/amounts';
import { BondType, EstremiCompresi } from './records';
import type { SimulatorePPBond, SimulatorePPMaterial, SimulatorePPPlan } from './records';

/** What a purpose allows, and how purposes are put in order. */

type BondKind = (typeof BondType)[keyof typeof BondType];

const bondOf = (material: SimulatorePPMaterial | undefined, kind: BondKind): SimulatorePPBond | undefined =>
  material?.bondList?.find(({ bondType }) => bondType === kind);

/** Those without a place come after those that have one. */
const placeOf = (material: SimulatorePPMaterial): number => {
  const place = bondOf(material, BondType.ORDER)?.minValue;
  return place == null ? Infinity : Number(place);
};

const byPlace = <Item extends { place: number }>(one: Item, other: Item): number =>
  one.place === other.place ? 0 : one.place - other.place;

/** The names of the categories: by the first place that one of their purposes has, the others by the alphabet. */
export function categoriesOf(materials: SimulatorePPMaterial[]): string[] {
  const places = new Map<string, number>();
  for (const material of materials) {
    const name = material.category ?? '';
    places.set(name, Math.min(places.get(name) ?? Infinity, placeOf(material)));
  }
  return [...places]
    .map(([name, place]) => ({ name, place }))
    .toSorted((a, b) => a.name.toUpperCase().localeCompare(b.name.toUpperCase(), 'it'))
    .toSorted(byPlace)
    .map(({ name }) => name);
}

export const purposesOf = (materials: SimulatorePPMaterial[], category: string | undefined): SimulatorePPMaterial[] =>
  materials
    .filter((material) => (material.category ?? '') === category)
    .map((material) => ({ material, place: placeOf(material) }))
    .toSorted(byPlace)
    .map(({ material }) => material);

/** The law wants to be told of it. */
export const isGreen = (material: SimulatorePPMaterial | undefined): boolean =>
  !!Number(bondOf(material, BondType.GREEN)?.minValue);

const ADOPTION = 476;

export const isAdoption = (material: SimulatorePPMaterial | undefined): boolean => material?.id === ADOPTION;

/** Whole euros. The bank writes four amounts as one text: "030060100150" in hundreds. */
export function suggestedAmounts(material: SimulatorePPMaterial | undefined): number[] {
  const text = String(bondOf(material, BondType.SUGGESTED_AMOUNTS)?.minValue || '');
  return (text.match(/\d{3}/g) ?? []).slice(0, 4).map((hundreds) => Number(hundreds) * 100);
}

interface Bounds {
  /** The least and the most that can be asked for, in whole euros. */
  least: number;
  most: number;
  /** What the customer is told to ask for more than. */
  above: number;
}

/** Nothing where the bank doesn't say which ends count. */
export function amountLimits(material: SimulatorePPMaterial | undefined): Bounds | undefined {
  const { minValue, maxValue, estremiCompresi: ends } = bondOf(material, BondType.AMOUNT) ?? {};
  if (minValue == null || maxValue == null) return { least: 1_000, most: 60_000, above: 1_000 };
  const [above, max] = [Number(minValue), Number(maxValue)];
  switch (ends) {
    case EstremiCompresi.SI:
      return { least: above, most: max, above };
    case EstremiCompresi.SINISTRO:
      return { least: above, most: max - 1, above };
    case EstremiCompresi.DESTRO:
      return { least: above + 1, most: max, above };
    case EstremiCompresi.NO:
      return { least: above + 1, most: max - 1, above };
    default:
      return undefined;
  }
}

/** A missing end sets no limit; a missing limit lets nothing through. */
function isWithin(value: number, bond: SimulatorePPBond | undefined, unit = 1): boolean {
  const ends = bond?.estremiCompresi;
  if (ends == null || ends < EstremiCompresi.NO || ends > EstremiCompresi.SI) return false;
  const min = bond?.minValue == null ? -Infinity : Number(bond.minValue) * unit;
  const max = bond?.maxValue == null ? Infinity : Number(bond.maxValue) * unit;
  const withMin = ends === EstremiCompresi.SI || ends === EstremiCompresi.SINISTRO;
  const withMax = ends === EstremiCompresi.SI || ends === EstremiCompresi.DESTRO;
  return (withMin ? value >= min : value > min) && (withMax ? value <= max : value < max);
}

export const allowedPlans = (
  plans: SimulatorePPPlan[] | null | undefined,
  material: SimulatorePPMaterial | undefined,
): SimulatorePPPlan[] =>
  (plans ?? []).filter(
    ({ durata, rata }) =>
      isWithin(durata, bondOf(material, BondType.DURATION)) &&
      isWithin(rata, bondOf(material, BondType.INSTALMENT), 100),
  );

/**
 * The plan of so many months; where there is none, the nearest. Until the customer has chosen, the one that is usual for
 * the purpose, or else the longest.
 */
export function planFor(
  plans: SimulatorePPPlan[],
  months: number | undefined,
  material: SimulatorePPMaterial | undefined,
): SimulatorePPPlan | undefined {
  if (months === undefined) {
    return plans.find(({ durata }) => String(durata) === String(material?.defaultDuration)) ?? plans.at(-1);
  }
  const distance = ({ durata }: SimulatorePPPlan) => Math.abs(durata - months);
  return plans.toSorted((a, b) => distance(a) - distance(b))[0];
}

/** Whole euros as "5.000 €". */
export const euros = (amount: number | null | undefined): string => `${groupThousands(String(amount ?? ''))} €`;

/** 745 as "7,45%", 700 as "7%". */
export const rate = (hundredths: number | null | undefined): string =>
  hundredths == null ? '-%' : `${String(hundredths / 100).replace('.', ',')}%`;
