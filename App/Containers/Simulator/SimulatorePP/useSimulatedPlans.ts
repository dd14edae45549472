import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import type { SimulatorePPMaterial } from './records';
import { allowedPlans, planFor } from './rules';
import { getPlans } from './SimulatorePPService';
import type { Insured, PlansRequest } from './SimulatorePPService';

/** `fallback`: for anything but calculating the plans, which the area's own default speaks of. */
export const reportSimulatorFailure = (log: string, fallback?: string) => (failure: unknown) =>
  reportFailure(failure, { log, banner: getErrorMessageFromCMS(failure, ErrorCMSType.SIMULATORE_PP, fallback) });

interface Question {
  option: string;
  material?: SimulatorePPMaterial;
  /** Whole euros. */
  amount?: number;
  insured: Insured;
  /** The customer wants the insured plans. */
  isInsured: boolean;
  /** The duration that the customer has chosen: it stays, whatever list it is looked for in. */
  months?: number;
}

const onFail = reportSimulatorFailure('SimulatorePP: plansNoToken error');

/** What the loan costs each month, with and without insurance, by how long it lasts. */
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
    /** The same loan, insured. */
    withInsurance,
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
