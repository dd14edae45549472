import { useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import type { Report } from '../../../Services/failures';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { PolicyRecords } from './changeRequest';
import type { CoverageItem, CoveragePriceOption } from './coverageItems';
import { getPricing } from './PolicyChangeService';

/** `extra` is the surcharge on the next premium, in euros, for the level with which `price` was last called. */
export function useExtra() {
  const [extra, setExtra] = useState<number>();

  /** Asks the bank for the surcharge. Rejects if that fails, so that the customer stays on the step. */
  async function price(
    { details, offer }: Partial<PolicyRecords>,
    item: CoverageItem,
    level: CoveragePriceOption,
    report: Report,
  ): Promise<void> {
    setExtra(undefined);
    if (!details || !offer) {
      reportFailure(new Error('The policy is not known'), { ...report, banner: ErrorMessages.errorMessage });
      throw new StepNotDone();
    }
    const found = await withLoader(getPricing(details, offer, item, level)).catch((failure: unknown) => {
      reportFailure(failure, { ...report, banner: getErrorMessage(failure) });
      throw new StepNotDone();
    });
    if (found === undefined) throw new StepNotDone();
    setExtra(found);
  }
  return { extra, price };
}
