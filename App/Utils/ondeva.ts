import type { Coverage } from '../Models/insurance';
import { formatCapitalizeStrOnlyFirstWord } from './text';

/** Ondeva is a modular insurance policy with up to six coverages, each at one of three levels. */

/** Labels for the bank's policy statuses. Screens use "SUS" for every policy with unpaid premiums, too. */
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
 * The coverages of an Ondeva policy. `title` is the name in offers, `component` the position of the coverage's texts in
 * the content documents, and `tracking` the abbreviation for analytics.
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

export const claimOrder: CoverageCode[] = ['DG01', 'DG02', 'DG06', 'DG05', 'DG03', 'DG04'];

/** The level's number for analytics, by the first letter of the level's name. */
const levelNumbers: Record<string, string> = { B: '1', M: '2', A: '3' };

/** The policy's coverages and their levels in the analytics format: "IF1|RC0|RP0|CS3|PC0|ML0". */
export const setTrackingWarranty = (policyCoverages: Pick<Coverage, 'coverage' | 'price'>[]): string =>
  Object.entries(coverages)
    .map(([code, { tracking }]) => {
      const coverageOfPolicy = policyCoverages.find(({ coverage }) => coverage === code);
      const level = formatCapitalizeStrOnlyFirstWord(coverageOfPolicy?.price).charAt(0);
      return tracking + (coverageOfPolicy ? (levelNumbers[level] ?? '') : '0');
    })
    .join('|');

/** Codes that the bank's services require in requests about Ondeva policies, in addition to `ondevaProduct`. */
export const ondevaCodes = {
  subjectRole: 'SO',
  isoNation: 'IT',
  questionnaires: {
    adequacy: 'ADEGUATEZZA',
    /** The questionnaire for changing an existing policy. */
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
