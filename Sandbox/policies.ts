import type { CoverageOffer, CoversPage, PolicyTitle, ProductPricing } from '../App/Models/insurance';
import { addDays, startOfDay } from '../App/Utils/dates';
import type { Customer } from './customer';
import { digitsOf, ibanOf } from './identifiers';
import { availableOn, post } from './products';

interface Cover {
  /** The code of the coverage, "DG01" to "DG06". */
  code: string;
  /** "B", "M" or "H", from the cheapest to the most expensive. */
  level: string;
  /** The monthly price in euros. */
  price: number;
  from: number;
  until?: number;
}

interface PolicyDocument {
  /** "CRT" certificate, "VAR" changed coverage, "VIB" changed paying account. */
  type: string;
  at: number;
}

/** A policy made of coverages that the customer can add and remove. Each customer has at most one that hasn't ended. */
export interface Policy {
  dossierNumber: string;
  /** "OK" active, "IND" about to be suspended, "STB" suspended, "CLO" ended. */
  status: string;
  opened: number;
  iban: string;
  covers: Cover[];
  unavailableCovers: string[];
  documents: PolicyDocument[];
  /** The bank has processed all premiums due until this time. */
  chargedUntil: number;
  /** When the policy's suspension begins. */
  standbyFrom?: number;
  /** Premiums that the customer's account couldn't pay. */
  unpaid?: PolicyTitle[];
  unpaidReason?: string;
}

const DAY = 86_400_000;

/** Monthly prices in euros, by coverage and level. */
const prices: Record<string, Record<string, number>> = {
  DG01: { B: 3.1, M: 4.5, H: 6 },
  DG02: { B: 2.4, M: 3.6, H: 5.2 },
  DG03: { B: 3, M: 4.5, H: 7.1 },
  DG04: { B: 3.2, M: 5, H: 7.4 },
  DG05: { B: 1.9, M: 2.8, H: 4.1 },
  DG06: { B: 9, M: 11.5, H: 14 },
};

export const newCover = (code: string, level: string, from: number, until?: number): Cover => ({
  code,
  level,
  price: prices[code]?.[level] ?? 0,
  from,
  until,
});

export const newPolicy = (name: string, now: number, given: Partial<Policy> = {}): Policy => {
  const opened = given.opened ?? now - 500 * DAY;
  return {
    dossierNumber: digitsOf(`policy ${name}`, 11),
    status: 'OK',
    opened,
    iban: ibanOf(`premiums ${name}`, { abi: '05999', cab: '11101' }),
    // The coverages end when the policy is suspended.
    covers: [newCover('DG01', 'B', opened, given.standbyFrom), newCover('DG04', 'M', opened, given.standbyFrom)],
    unavailableCovers: [],
    documents: [{ type: 'CRT', at: opened }],
    chargedUntil: now,
    ...given,
  };
};

/** When the next premium is due: on the first of each month. Cancelled coverages also end on that day. */
export const nextPremium = (now: number): number => {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() + 1, 1).getTime();
};

const nextMidnight = (now: number) => startOfDay(addDays(now, 1)).getTime();

const isRunning = ({ until = Infinity }: Cover, at: number) => until > at;

/** The policy that the app shows: the current one, or an ended one if there is no other. */
export const policyOf = ({ policies }: Customer): Policy | undefined =>
  policies.find(({ status }) => status !== 'CLO') ?? policies[0];

/** The coverage's monthly price in euros just before `from`. 0 if the policy didn't include the coverage. */
const priceBefore = ({ covers }: Policy, code: string, from: number): number =>
  covers.find((cover) => cover.code === code && cover.from < from && isRunning(cover, from - 1))?.price ?? 0;

/**
 * The share of a monthly price increase for the days between `from` and `due`, in cents. `more` is the increase in
 * euros. 0 if the price decreases.
 */
function shareOf(more: number, from: number, due: number): number {
  const month = due - new Date(due).setMonth(new Date(due).getMonth() - 1);
  return Math.max(0, Math.round((more * 100 * (due - from)) / month));
}

/**
 * The extra cost in cents for the rest of this month if the coverage changes to this level tonight. The next premium
 * includes the extra cost.
 */
export function extraFor(policy: Policy, code: string, level: string, now: number): number {
  const tonight = nextMidnight(now);
  return shareOf((prices[code]?.[level] ?? 0) - priceBefore(policy, code, tonight), tonight, nextPremium(now));
}

/** Changes a coverage to a new level from midnight on. `level` undefined: ends the coverage at the next premium. */
export function changeCover(policy: Policy, code: string, level: string | undefined, now: number): void {
  const tonight = nextMidnight(now);
  // Discard an earlier change of the same coverage today, which would also take effect at midnight.
  const begun = policy.covers.filter((cover) => cover.code === code && cover.from < tonight);
  const running = begun.find((cover) => isRunning(cover, tonight - 1));
  if (running) running.until = level ? tonight : nextPremium(now);
  policy.covers = [...policy.covers.filter((cover) => cover.code !== code), ...begun];
  if (level) policy.covers.push(newCover(code, level, tonight));
  // Choosing a coverage cancels a planned suspension and reactivates a suspended policy.
  if (level && policy.status !== 'CLO') Object.assign(policy, { status: 'OK', standbyFrom: undefined });
}

/** Suspends the policy from the next premium date on. The customer can reactivate a suspended policy for 180 days. */
export function endPolicy(policy: Policy, now: number): void {
  policy.status = 'IND';
  policy.standbyFrom = nextPremium(now);
}

/** The premium in cents: the coming month, plus the price increase of coverages that began since the last premium. */
function premiumOf(policy: Policy, due: number, last: number): number {
  const { covers } = policy;
  const ahead = covers.filter((cover) => cover.from <= due && isRunning(cover, due));
  const begun = covers.filter(({ from }) => from > last && from < due);
  return (
    Math.round(ahead.reduce((sum, { price }) => sum + price, 0) * 100) +
    begun.reduce(
      (sum, cover) => sum + shareOf(cover.price - priceBefore(policy, cover.code, cover.from), cover.from, due),
      0,
    )
  );
}

/**
 * Takes a monthly premium from the account, or records the premium as unpaid. Accounts at other banks aren't charged.
 */
function charge(customers: Customer[], policy: Policy, at: number): void {
  const cents = premiumOf(policy, at, policy.chargedUntil);
  const account = customers.flatMap(({ accounts }) => accounts).find(({ iban }) => iban === policy.iban);
  if (!account || cents === 0) return;
  if (availableOn(account) < cents) {
    policy.unpaid = [...(policy.unpaid ?? []), { state: { code: 'I' }, attemptsNumber: 1, amount: cents / 100 }];
    return;
  }
  post(account, {
    at,
    cents: -cents,
    cause: '50',
    text: `PREMIO POLIZZA ${policy.dossierNumber}`,
    reason: 'Premio mensile Dudedaz iderid',
  });
}

/** Charges all premiums that are due by `now`, and suspends policies whose suspension date has come. */
export function settlePolicies(customers: Customer[], now: number): void {
  for (const policy of customers.flatMap(({ policies }) => policies)) {
    for (let due = nextPremium(policy.chargedUntil); due <= now; due = nextPremium(due)) {
      if (policy.status === 'OK') charge(customers, policy, due);
      policy.chargedUntil = due;
    }
    if (policy.status === 'IND' && (policy.standbyFrom ?? Infinity) <= now) policy.status = 'STB';
  }
}

const priceRecord = ({ code, level, price, from, until }: Cover): ProductPricing => ({
  codeWarranty: code,
  awardsLevels: [{ level, levelAwardsList: [{ awardsList: [{ value: price }] }] }],
  dateRateEffect: from,
  endDate: until ?? null,
});

/** The changes that the policy allows: "VP" change coverages, "20" withdraw (first 30 days), "DS" cancel (later). */
const eventsOf = ({ status, opened }: Policy, now: number): string[] =>
  status === 'OK' ? ['VP', now - opened < 30 * DAY ? '20' : 'DS'] : status === 'STB' ? ['VP'] : [];

const agency = { identifier: '100', company: 'ZYN', channel: 'HB', underChannel: 'APP' };

/** How long the customer can reactivate a suspended policy, in ms. */
const STANDBY_DURATION = 180 * DAY;

export const coversPage = (policy: Policy | undefined, now: number): CoversPage => ({
  agency,
  product: [
    {
      insuranceCode: 'ODV',
      productPricing: policy?.covers.filter((cover) => isRunning(cover, now)).map(priceRecord) ?? [],
    },
  ],
  eventsPV: (policy ? eventsOf(policy, now) : []).map((code) => ({ executable: true, eventTypePV: { code } })),
  infoPolicy: {
    insuranceNumber: policy?.dossierNumber,
    startStandbyDate: policy?.standbyFrom ?? null,
    endStandbyDate: policy?.standbyFrom ? policy.standbyFrom + STANDBY_DURATION : null,
  },
  intermediary: { dealerIdentifier: { companyIdentifier: 'ZYN', identifier: '100' }, ruiRegistry: [] },
  questionnaire: {
    codeQuestionnaire: 'adeg_815_v3',
    questionsWithoutAreaList: [
      {
        code: 'D0',
        typeQuestion: 'domandaRispostaSiNo',
        textQuestion: 'Risiedi in Italia?',
        possibleAnswers: [{ code: 'D0_2', description: 'Si' }],
      },
    ],
  },
  unresolvedReasonType: policy?.unpaid?.length ? (policy.unpaidReason ?? 'CC_INCAPIENTE') : '',
  paymentList: { titleList: policy?.unpaid ?? [] },
});

export const offerFor = ({ unavailableCovers }: Policy): CoverageOffer => ({
  agency,
  product: [
    {
      insuranceCode: 'ODV',
      productPricing: Object.entries(prices).map(([code, levels]) => ({
        codeWarranty: code,
        codeWarrantyFather: null,
        dateRateEffect: null,
        endDate: null,
        flagIncompatible: unavailableCovers.includes(code),
        awardsLevels: Object.entries(levels).map(([level, value]) => ({
          level,
          levelAwardsList: [{ typeAward: 'RATA', awardsList: [{ awardName: 'pLordoBaseGar', value }] }],
        })),
      })),
    },
  ],
});
