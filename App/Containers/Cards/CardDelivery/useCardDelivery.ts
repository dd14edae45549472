import { useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import type { Report } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getAgencies, proposedOf } from './branches';
import type { Branch } from './branches';

/** How a new card travels: "D" home, "U" home and fast, "A" to a branch. */
export type Delivery = 'D' | 'U' | 'A';

/** How the screen's failures are called in the bank's log, and where analytics count them. */
export interface DeliveryReport {
  log: string;
  at: NonNullable<Report['at']>;
}

/**
 * Where the customer wants a new card. The branch is between them and it: the bank is told no more than that it is to be
 * one.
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
  return { delivery, setDelivery, branch: chosen ?? proposedOf(nearby), setBranch: setChosen, log, at };
}

export type CardDelivery = ReturnType<typeof useCardDelivery>;
