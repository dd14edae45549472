import { useState } from 'react';
import { useSelector } from '../../Store';
import { cachedDataSelectors } from '../../Store/cachedDataSlice';
import { userSelectors } from '../../Store/userSelectors';

/**
 * Counts the unread updates of the customer's requests. `markSeen` hides the count until new data arrives. Only the
 * list of requests marks the updates as read.
 */
export function useUnseenUpdates() {
  const customer = useSelector(userSelectors.getCustomerIdentifier);
  const followUp = useSelector(cachedDataSelectors.getTrackingDVRequestsStatus)?.[customer];
  const [lastSeen, setLastSeen] = useState<typeof followUp>();
  // Skip requests that were already closed when this phone first loaded them: they are no news.
  const unread = followUp?.requestsStatus.filter(
    ({ updateRead, closed }) => !updateRead && !(followUp.firstInsert && closed),
  );
  const count = unread?.reduce((sum, { unseenUpdateNumber }) => sum + unseenUpdateNumber, 0) ?? 0;
  return { count: followUp === lastSeen ? 0 : count, markSeen: () => setLastSeen(followUp) };
}
