import { formatEuros, readCents } from '../../../Utils/amounts';
import { getCurrentDate, isWorkingDay } from '../../../Utils/calendar';
import { startOfDay } from '../../../Utils/dates';
import type { TariffEntry } from '../../Products/accountTariff';

export const methods = {
  ORDINARIO: {
    name: 'Ordinario',
    title: 'Bonifico Ordinario',
    arrival: 'Accreditato in 1 giorno lavorativo',
    fee: 'BONIFICO_OUT_SEPA',
  },
  URGENTE: {
    name: 'Urgente',
    title: 'Bonifico Urgente',
    arrival: 'Accreditato in giornata',
    fee: 'BONIFICO_OUT_SEPA_PRIORITARI',
  },
  ISTANTANEO: {
    name: 'Istantaneo',
    title: 'Bonifico Istantaneo',
    arrival: 'Accreditato immediatamente',
    fee: 'COMMISSIONE_BONIFICO_ISTANTANEO',
  },
} as const;

export type TipoUrgenzaBonifico = keyof typeof methods;

const allMethods = Object.keys(methods) as TipoUrgenzaBonifico[];

export const trackedType = (method?: TipoUrgenzaBonifico) => ({
  tipologia_bonifico: ['bonifico sepa', method?.toLowerCase()].filter(Boolean).join(' '),
});

const FREE = 'Gratuito';

/** The fee as a text, or a dash if the tariff has none for this amount. `minAmount` and `maxAmount` are exclusive. */
export function feeOf(method: TipoUrgenzaBonifico, cents: number, tariff: TariffEntry[] = []): string {
  const entry = tariff.findLast(
    ({ name, minAmount, maxAmount }) =>
      name === methods[method].fee && Number(minAmount) < cents && cents < Number(maxAmount),
  );
  const fee = readCents(entry?.value);
  if (fee === undefined) return '-';
  return fee === 0 ? FREE : formatEuros(fee);
}

/** The bank accepts urgent transfers until noon on working days. */
export function isUrgentPossible(now = getCurrentDate()): boolean {
  return now.getTime() <= startOfDay(now).setHours(12) && isWorkingDay(now);
}

const MAX_INSTANT_CENTS = 1_500_000;

/** `isReachable`: the payee's bank accepts instant transfers. Assumed to be true until the bank has answered. */
function instantProblem(cents: number, isReachable = true): string | undefined {
  if (cents <= MAX_INSTANT_CENTS) {
    return isReachable
      ? undefined
      : "L'IBAN che hai inserito appartiene a una banca che non supporta la ricezione di bonifici istantanei";
  }
  return isReachable
    ? `Non puoi effettuare un bonifico istantaneo per importi superiori a ${formatEuros(MAX_INSTANT_CENTS)}`
    : `Non puoi effettuare un bonifico istantaneo perché l'importo inserito è superiore a ${formatEuros(MAX_INSTANT_CENTS)} e l'IBAN del beneficiario appartiene a una banca che non supporta la ricezione di bonifici istantanei`;
}

export interface MethodCard {
  method: TipoUrgenzaBonifico;
  title: string;
  fee: string;
  /** The fee and the time of arrival. */
  points: string[];
  /** Why the method is disabled. */
  problem?: string;
}

interface Circumstances {
  cents: number;
  tariff?: TariffEntry[];
  isReachable?: boolean;
  canBeUrgent: boolean;
}

export function methodCards({ cents, tariff, isReachable, canBeUrgent }: Circumstances): MethodCard[] {
  const problems: Partial<Record<TipoUrgenzaBonifico, string>> = {
    URGENTE: canBeUrgent ? undefined : 'Puoi effettuare un bonifico urgente nei giorni lavorativi prima delle 12:00',
    ISTANTANEO: instantProblem(cents, isReachable),
  };
  return allMethods.map((method) => {
    const { title, arrival } = methods[method];
    const fee = feeOf(method, cents, tariff);
    return {
      method,
      title,
      fee,
      points: [fee === FREE ? fee : `${fee} di commissioni`, arrival],
      problem: problems[method],
    };
  });
}
