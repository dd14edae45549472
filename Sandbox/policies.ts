import type { CoverageOffer, CoversPage, PolicyTitle, ProductPricing } from '../App/Models/insurance';
import { addDays, startOfDay } from '../App/Utils/dates';
import type { Customer } from './customer';
import { digitsOf, ibanOf } from './identifiers';
import { availableOn, post } from './products';

interface Cover {
  /** "DG01" to "DG06". */
  code: string;
  /** "B", "M" or "H". */
  level: string;
  /** Euros a month, as this line counts. */
  price: number;
  from: number;
  until?: number;
}

interface PolicyDocument {
  /** "CRT" the certificate, "VAR" a change, "VIB" another paying account. */
  type: string;
  at: number;
}

/** The modular policy: one for each customer, and those that have ended. */
export interface Policy {
  dossierNumber: string;
  /** "OK" in force, "IND" about to end, "STB" put aside, "CLO" ended. */
  status: string;
  opened: number;
  iban: string;
  covers: Cover[];
  /** Coverages that the customer can't have. */
  unavailableCovers: string[];
  documents: PolicyDocument[];
  /** Until when its premiums have been asked for. */
  chargedUntil: number;
  /** From this day on the policy is put aside. */
  standbyFrom?: number;
  /** Premiums that could not be taken, and why. */
  unpaid?: PolicyTitle[];
  unpaidReason?: string;
}

const DAY = 86_400_000;

/** Euros a month at each level. */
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
    // What it covers ends with it.
    covers: [newCover('DG01', 'B', opened, given.standbyFrom), newCover('DG04', 'M', opened, given.standbyFrom)],
    unavailableCovers: [],
    documents: [{ type: 'CRT', at: opened }],
    chargedUntil: now,
    ...given,
  };
};

/** Premiums are taken on the first of each month; what a customer gives up ends then. */
export const nextPremium = (now: number): number => {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() + 1, 1).getTime();
};

const nextMidnight = (now: number) => startOfDay(addDays(now, 1)).getTime();

const isRunning = ({ until = Infinity }: Cover, at: number) => until > at;

/** The policy that can be looked at and changed. */
export const policyOf = ({ policies }: Customer): Policy | undefined =>
  policies.find(({ status }) => status !== 'CLO') ?? policies[0];

/** The monthly price of the level that a new one, beginning at `from`, takes the place of. 0 for a new pack. */
const priceBefore = ({ covers }: Policy, code: string, from: number): number =>
  covers.find((cover) => cover.code === code && cover.from < from && isRunning(cover, from - 1))?.price ?? 0;

/** Cents for the days between a coverage's beginning and the premium that is due next. */
function shareOf(more: number, from: number, due: number): number {
  const month = due - new Date(due).setMonth(new Date(due).getMonth() - 1);
  return Math.max(0, Math.round((more * 100 * (due - from)) / month));
}

/** What the next premium would have on top if the coverage had this level from tonight. */
export function extraFor(policy: Policy, code: string, level: string, now: number): number {
  const tonight = nextMidnight(now);
  return shareOf((prices[code]?.[level] ?? 0) - priceBefore(policy, code, tonight), tonight, nextPremium(now));
}

/** Changes one coverage: from tonight on the new level, or its end with the premium that is paid. */
export function changeCover(policy: Policy, code: string, level: string | undefined, now: number): void {
  const tonight = nextMidnight(now);
  // A level that was to begin tonight, after an earlier change on the same day, never does.
  const begun = policy.covers.filter((cover) => cover.code === code && cover.from < tonight);
  const running = begun.find((cover) => isRunning(cover, tonight - 1));
  if (running) running.until = level ? tonight : nextPremium(now);
  policy.covers = [...policy.covers.filter((cover) => cover.code !== code), ...begun];
  if (level) policy.covers.push(newCover(code, level, tonight));
  // Whoever chooses a pack keeps the policy, or takes it up again.
  if (level && policy.status !== 'CLO') Object.assign(policy, { status: 'OK', standbyFrom: undefined });
}

/** The whole policy ends with the premium that is paid, and can be taken up again for a while. */
export function endPolicy(policy: Policy, now: number): void {
  policy.status = 'IND';
  policy.standbyFrom = nextPremium(now);
}

/** The month that begins, and what began since the last premium: above what was paid for it then. */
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

/** Takes a month's premium from the account, when it is one of this bank's and has the money. */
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

/** Catches up with the clock: premiums fall due, and what was to end has ended. */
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

/** For a month a new policy can be undone; later it is given notice. */
const eventsOf = ({ status, opened }: Policy, now: number): string[] =>
  status === 'OK' ? ['VP', now - opened < 30 * DAY ? '20' : 'DS'] : status === 'STB' ? ['VP'] : [];

const agency = { identifier: '100', company: 'ZYN', channel: 'HB', underChannel: 'APP' };

/** How long a policy that is put aside can be taken up again. */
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

/** Every coverage with the prices of all its levels. */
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
