import type { Contact } from '../../../Models/customer';
import { formatPercent, groupThousands } from '../../../Utils/amounts';
import { ValidationPatterns } from '../../../Utils/validation';
import { BondType, EstremiCompresi } from './records';
import type { SimulatorePPBond, SimulatorePPMaterial, SimulatorePPPlan } from './records';
import { texts } from './texts';

type BondKind = (typeof BondType)[keyof typeof BondType];

const bondOf = (material: SimulatorePPMaterial | undefined, kind: BondKind): SimulatorePPBond | undefined =>
  material?.bondList?.find(({ bondType }) => bondType === kind);

/** The purpose's position in the list. Purposes without a position come last. */
const placeOf = (material: SimulatorePPMaterial): number => {
  const place = bondOf(material, BondType.ORDER)?.minValue;
  return place == null ? Infinity : Number(place);
};

const byPlace = <Item extends { place: number }>(one: Item, other: Item): number =>
  one.place === other.place ? 0 : one.place - other.place;

/** The names of the categories, sorted by the lowest position among their purposes, then by name. */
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

/** Whether the loan is a green loan, which needs an additional legal text. */
export const isGreen = (material: SimulatorePPMaterial | undefined): boolean =>
  !!Number(bondOf(material, BondType.GREEN)?.minValue);

const ADOPTION_PURPOSE_ID = 476;

export const isAdoption = (material: SimulatorePPMaterial | undefined): boolean => material?.id === ADOPTION_PURPOSE_ID;

/** The suggested amounts in whole euros. The bank sends four amounts as one text in hundreds: "030060100150". */
export function suggestedAmounts(material: SimulatorePPMaterial | undefined): number[] {
  const text = String(bondOf(material, BondType.SUGGESTED_AMOUNTS)?.minValue || '');
  return (text.match(/\d{3}/g) ?? []).slice(0, 4).map((hundreds) => Number(hundreds) * 100);
}

interface Bounds {
  /** The smallest and the largest allowed amount, in whole euros. */
  minAmount: number;
  maxAmount: number;
  /** The amount in the message "Specificare un importo superiore a …". */
  above: number;
}

/**
 * The allowed loan amounts: 1,000 to 60,000 € if the bank sets no limits. Undefined if the bank doesn't say whether the
 * limits themselves are allowed.
 */
export function amountLimits(material: SimulatorePPMaterial | undefined): Bounds | undefined {
  const { minValue, maxValue, estremiCompresi: ends } = bondOf(material, BondType.AMOUNT) ?? {};
  if (minValue == null || maxValue == null) return { minAmount: 1_000, maxAmount: 60_000, above: 1_000 };
  const [above, max] = [Number(minValue), Number(maxValue)];
  switch (ends) {
    case EstremiCompresi.SI:
      return { minAmount: above, maxAmount: max, above };
    case EstremiCompresi.SINISTRO:
      return { minAmount: above, maxAmount: max - 1, above };
    case EstremiCompresi.DESTRO:
      return { minAmount: above + 1, maxAmount: max, above };
    case EstremiCompresi.NO:
      return { minAmount: above + 1, maxAmount: max - 1, above };
    default:
      return undefined;
  }
}

/**
 * Whether the bank allows the value. A missing minimum or maximum sets no limit, but without a constraint no value is
 * allowed.
 */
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
 * Returns the plan with this duration, or the nearest one. Without `months`: the plan with the purpose's default
 * duration, or the longest plan.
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

/** Formats whole euros as "5.000 €". */
export const euros = (amount: number | null | undefined): string => `${groupThousands(String(amount ?? ''))} €`;

export const rate = (hundredths: number | null | undefined): string => formatPercent(hundredths) ?? '-%';

const isEmail = (type: string | null | undefined) => type?.trim().toUpperCase() === 'EMAIL';

/** The customer's e-mail address for the quote: the first one of the customer area that the bank has marked as "OK". */
export const validEmail = (contacts: Contact[] | null | undefined): string | null | undefined =>
  contacts?.find(({ type, customerArea, state }) => isEmail(type) && customerArea && state === 'OK')?.value;

/** Checks the name for the quote's e-mail. Returns undefined if it is valid. */
export function nameProblem(name: string): string | undefined {
  if (!name.trim()) return texts.email.missingName;
  return /^[\p{L}\p{M}\d ,.'’-]+$/u.test(name) ? undefined : texts.email.wrongName;
}

export function emailProblem(email: string): string | undefined {
  if (!email) return texts.email.missingEmail;
  return ValidationPatterns.EMAIL.test(email) ? undefined : texts.email.wrongEmail;
}
