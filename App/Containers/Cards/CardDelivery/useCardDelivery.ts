import { useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import type { Report } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getAgencies, suggestedBranch } from './branches';
import type { Branch } from './branches';

/** How the bank delivers a new card: "D" by ordinary mail, "U" by express mail, "A" to a branch. */
export type Delivery = 'D' | 'U' | 'A';

/** How failures are reported: `log` is the prefix of log entries, `at` the page and step for analytics. */
export interface DeliveryReport {
  log: string;
  at: NonNullable<Report['at']>;
}

/**
 * The customer's choice of delivery. The app shows the chosen branch, but the request only says that the card goes to a
 * branch.
 */
export function useCardDelivery({ log, at }: DeliveryReport) {
  const [delivery, setDelivery] = useState<Delivery | null>(null);
  const [chosen, setChosen] = useState<Branch>();
  const zipCode = useSelector(userSelectors.getZipCodeBD) ?? '';
  const { data: nearby = [] } = useRead(['branches', 'zipCode', zipCode], () => getAgencies({ zipCode }), {
    waits: delivery !== 'A' || !/^\d{5}$/.test(zipCode),
    staysFresh: true,
    onFail: (failure) => reportFailure(failure, { log: `${log}: getAgenciesFromZipCode ERROR:`, at }),
  });
  return { delivery, setDelivery, branch: chosen ?? suggestedBranch(nearby), setBranch: setChosen, log, at };
}

export type CardDelivery = ReturnType<typeof useCardDelivery>;
