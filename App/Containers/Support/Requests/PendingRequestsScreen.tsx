import { useEffect } from 'react';
import { trackState } from '../../../Services/tracking';
import { RequestList } from './RequestList';
import { texts } from './texts';
import { useRequests } from './useRequests';

/** What the bank is still working on. */
export function PendingRequestsScreen() {
  useEffect(() => trackState('homebanking.profilo.richiesteInCorso'), []);
  const { products, others } = useRequests();
  return (
    <RequestList
      title={texts.title}
      back={texts.back}
      products={products}
      others={others.filter(({ isOpen }) => isOpen)}
    />
  );
}
