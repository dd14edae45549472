import { useState } from 'react';
import { useSelector } from '../../Store';
import { cachedDataSelectors } from '../../Store/cachedDataSlice';
import { userSelectors } from '../../Store/userSelectors';

/**
 * Counts the unread updates of the customer's requests. `markSeen` only hides the count until new data arrives: the
 * list of requests marks the updates as read.
 */
export function useUnseenUpdates() {
  const customer = useSelector(userSelectors.getCustomerIdentifier);
  const followUp = useSelector(cachedDataSelectors.getTrackingDVRequestsStatus)?.[customer];
  const [lastSeen, setLastSeen] = useState<typeof followUp>();
  // When this phone has loaded the requests only once, closed ones don't count, because they may be old. After further
  // loads they do.
  const unread = followUp?.requestsStatus.filter(
    ({ updateRead, closed }) => !updateRead && !(followUp.firstInsert && closed),
  );
  const count = unread?.reduce((sum, { unseenUpdateNumber }) => sum + unseenUpdateNumber, 0) ?? 0;
  return { count: followUp === lastSeen ? 0 : count, markSeen: () => setLastSeen(followUp) };
}
