import { useState } from 'react';
import { useSelector } from '../../Store';
import { cachedDataSelectors } from '../../Store/cachedDataSlice';
import { userSelectors } from '../../Store/userSelectors';

/**
 * How many updates of their requests the customer has not seen yet. `markSeen` takes the number away until there is news:
 * the list of requests is what really marks them.
 */
export function useUnseenUpdates() {
  const customer = useSelector(userSelectors.getCustomerIdentifier);
  const followUp = useSelector(cachedDataSelectors.getTrackingDVRequestsStatus)?.[customer];
  const [seen, setSeen] = useState<typeof followUp>();
  // Requests that were closed before this phone knew of them are no news.
  const unread = followUp?.requestsStatus.filter(
    ({ updateRead, closed }) => !updateRead && !(followUp.firstInsert && closed),
  );
  const count = unread?.reduce((sum, { unseenUpdateNumber }) => sum + unseenUpdateNumber, 0) ?? 0;
  return { count: followUp === seen ? 0 : count, markSeen: () => setSeen(followUp) };
}
