import type { CoversPage, PolicyTitle, ProductPricing } from '../App/Models/insurance';
import { digitsOf, ibanOf } from './papers';

export interface Cover {
  /** "DG01" to "DG06". */
  code: string;
  /** "B", "M" or "H". */
  level: string;
  /** Euros a month, as this line counts. */
  price: number;
  from: number;
  until?: number;
}

/** The modular policy: one for each customer, and those that have ended. */
export interface Policy {
  dossierNumber: string;
  /** "OK" in force, "IND" about to end, "STB" put aside, "CLO" ended. */
  status: string;
  opened: number;
  iban: string;
  covers: Cover[];
  /** From this day on the policy is put aside. */
  standbyFrom?: number;
  /** Premiums that could not be taken. */
  unpaid?: PolicyTitle[];
}

const DAY = 86_400_000;

export const newPolicy = (name: string, now: number, given: Partial<Policy> = {}): Policy => ({
  dossierNumber: digitsOf(`policy ${name}`, 11),
  status: 'OK',
  opened: now - 500 * DAY,
  iban: ibanOf(`premiums ${name}`, { abi: '05999', cab: '11101' }),
  covers: [
    { code: 'DG01', level: 'B', price: 4.99, from: now - 500 * DAY },
    { code: 'DG04', level: 'M', price: 7.5, from: now - 300 * DAY },
  ],
  ...given,
});

const priceRecord = ({ code, level, price, from, until }: Cover): ProductPricing => ({
  codeWarranty: code,
  awardsLevels: [{ level, levelAwardsList: [{ awardsList: [{ value: price }] }] }],
  dateRateEffect: from,
  endDate: until ?? null,
});

const events = (...codes: string[]): CoversPage['eventsPV'] =>
  codes.map((code) => ({ executable: true, eventTypePV: { code } }));

export const coversPage = (policy: Policy | undefined): CoversPage => ({
  agency: { identifier: '100', company: 'ZYN', channel: 'HB', underChannel: 'APP' },
  product: [{ insuranceCode: 'ODV', productPricing: policy?.covers.map(priceRecord) ?? [] }],
  eventsPV: policy?.status === 'OK' ? events('VP', 'DS') : [],
  infoPolicy: { insuranceNumber: policy?.dossierNumber, startStandbyDate: policy?.standbyFrom ?? null },
  unresolvedReasonType: policy?.unpaid?.length ? 'CC_INCAPIENTE' : '',
  paymentList: { titleList: policy?.unpaid ?? [] },
});
