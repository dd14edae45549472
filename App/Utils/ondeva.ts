import type { Coverage } from '../Models/insurance';
import { formatCapitalizeStrOnlyFirstWord } from './text';

/** The modular policy line: up to six coverages, each at one of three levels. */

/** A policy's states by the bank's codes. "SUS" also stands for any policy with unpaid premiums. */
export const policyStatuses: Record<string, { text: string; variant: 'active' | 'temporary' | 'blocked' } | undefined> =
  {
    OK: { text: 'Attivo', variant: 'active' },
    IND: { text: 'In disattivazione', variant: 'temporary' },
    STB: { text: 'Stand by', variant: 'temporary' },
    CLO: { text: 'Non attiva', variant: 'blocked' },
    SUS: { text: 'Sospesa', variant: 'blocked' },
    REC: { text: 'Non attiva', variant: 'blocked' },
  };

/**
 * The coverages in the order of their codes. `title` is their name where they are offered; `component` the place of their
 * texts in the content documents; `tracking` what analytics calls them.
 */
export const coverages = {
  DG01: {
    name: 'Infortuni',
    title: 'Infortuni',
    icon: 'icon-zyner-assicurazioniepolizze',
    component: 2,
    tracking: 'IF',
  },
  DG02: {
    name: 'RC Famiglia',
    title: 'RC Famiglia',
    icon: 'icon-zyner-assicurazionefamiglia',
    component: 4,
    tracking: 'RC',
  },
  DG03: {
    name: 'Reddito protetto',
    title: 'Reddito Protetto',
    icon: 'icon-zyner-assicurazioni',
    component: 5,
    tracking: 'RP',
  },
  DG04: {
    name: 'Contenuto della casa',
    title: 'Contenuto della Casa',
    icon: 'icon-zyner-assicurazionecasa',
    component: 6,
    tracking: 'CS',
  },
  DG05: {
    name: 'Protezione carte',
    title: 'Protezione Carte',
    icon: 'icon-zyner-assicurazionecarte',
    component: 3,
    tracking: 'PC',
  },
  DG06: {
    name: 'Multimedia',
    title: 'Multimedia',
    icon: 'icon-zyner-assicurazionemultimedia',
    component: 1,
    tracking: 'ML',
  },
} as const;

export type CoverageCode = keyof typeof coverages;

const isCoverageCode = (code: string): code is CoverageCode => Object.hasOwn(coverages, code);

export const getCoverageName = (code: string): string => (isCoverageCode(code) ? coverages[code].name : '');

/** The claims page lists the coverages in an order of its own. */
export const claimOrder: CoverageCode[] = ['DG01', 'DG02', 'DG06', 'DG05', 'DG03', 'DG04'];

/** The level by its name's first letter, as analytics counts it. */
const levelNumbers: Record<string, string> = { B: '1', M: '2', A: '3' };

/** Which coverages a policy has and how high, for analytics: "IF1|RC0|RP0|CS3|PC0|ML0". */
export const setTrackingWarranty = (held: Pick<Coverage, 'coverage' | 'price'>[]): string =>
  Object.entries(coverages)
    .map(([code, { tracking }]) => {
      const found = held.find(({ coverage }) => coverage === code);
      const level = formatCapitalizeStrOnlyFirstWord(found?.price).charAt(0);
      return tracking + (found ? (levelNumbers[level] ?? '') : '0');
    })
    .join('|');

/** The codes that the bank's services expect in requests about the policy line, beside those of `ondevaProduct`. */
export const ondevaCodes = {
  subjectRole: 'SO',
  isoNation: 'IT',
  questionnaires: {
    adequacy: 'ADEGUATEZZA',
    /** Of a policy that is changed. */
    checkUp: { type: 'CKUP', code: 'ckup_815_v1' },
    version: { key: 'VERSIONE', value: 'v3' },
  },
  level: 'LIVELLO',
  text: 'STRINGA',
  preSale: { reasonCode: '1478', treatmentCode: '14', mediumType: '13', directionCode: '1' },
  postSale: {
    variation: { reasonCode: '1520', treatmentCode: '3967' },
    annulment: { reasonCode: '1519', treatmentCode: '1899' },
    cancellation: { reasonCode: '1519', treatmentCode: '4313' },
    updateIban: { reasonCode: '1592', treatmentCode: '3967' },
    mediumType: '29',
    directionCode: '1',
  },
} as const;
