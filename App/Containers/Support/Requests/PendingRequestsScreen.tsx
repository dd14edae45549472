import { useEffect } from 'react';
import { trackState } from '../../../Services/tracking';
import { profileTexts } from '../../../Store/texts/profile';
import { RequestList } from './RequestList';
import { useRequests } from './useRequests';

const { title, back } = profileTexts.pendingRequests;

/** What the bank is still working on. */
export function PendingRequestsScreen() {
  useEffect(() => trackState('homebanking.profilo.richiesteInCorso'), []);
  const { products, others } = useRequests();
  return <RequestList title={title} back={back} products={products} others={others.filter(({ isOpen }) => isOpen)} />;
}
