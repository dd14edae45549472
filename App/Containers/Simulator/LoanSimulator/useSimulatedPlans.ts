import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import type { SimulatorePPMaterial } from './records';
import { allowedPlans, planFor } from './rules';
import { getPlans } from './SimulatorePPService';
import type { Insured, PlansRequest } from './SimulatorePPService';

/**
 * Returns a handler that logs a failure and shows a message. `fallback` is the message for error codes without a text
 * of their own. By default that is the simulator's general error text.
 */
export const reportSimulatorFailure = (log: string, fallback?: string) => (failure: unknown) =>
  reportFailure(failure, { log, banner: getErrorMessageFromCMS(failure, ErrorCMSType.SIMULATORE_PP, fallback) });

interface Question {
  option: string;
  material?: SimulatorePPMaterial;
  /** The loan amount in whole euros. */
  amount?: number;
  insured: Insured;
  isInsured: boolean;
  /** The chosen duration. It stays chosen when other plans are loaded. */
  months?: number;
}

const onFail = reportSimulatorFailure('SimulatorePP: plansNoToken error');

export function useSimulatedPlans({ option, material, amount, insured, isInsured, months }: Question) {
  const asked: PlansRequest = { option, material: material?.id ?? 0, amount: amount ?? 0 };
  const key = ['simulatorPlans', option, material?.id, amount] as const;
  const options = { waits: !material || !amount, onFail };
  const plain = useRead(key, () => getPlans(asked), options);
  const withInsurance = useRead([...key, insured.age, insured.lossJob], () => getPlans({ ...asked, insured }), options);

  const plainPlans = allowedPlans(plain.data, material);
  const insuredPlans = allowedPlans(withInsurance.data, material);
  const shown = isInsured ? withInsurance : plain;
  const plans = isInsured ? insuredPlans : plainPlans;
  const isAsked = !options.waits;
  return {
    plans,
    plan: planFor(plans, months, material),
    withInsurance,
    /** The plan with insurance that has the same duration as the chosen plan, or the nearest one. */
    insuredPlan: planFor(insuredPlans, months ?? planFor(plainPlans, months, material)?.durata, material),
    isLoading: isAsked && (plain.isLoading || withInsurance.isLoading),
    hasFailed: isAsked && shown.data === undefined && shown.failure !== undefined,
    retry: () => {
      if (plain.failure) plain.retry();
      if (withInsurance.failure) withInsurance.retry();
    },
    request: { ...asked, insured: isInsured ? insured : undefined },
  };
}
