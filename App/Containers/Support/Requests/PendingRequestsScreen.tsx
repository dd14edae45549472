import { useEffect } from 'react';
import { trackState } from '../../../Services/tracking';
import { RequestList } from './RequestList';
import { texts } from './texts';
import { useRequests } from './useRequests';

export function PendingRequestsScreen() {
  useEffect(() => trackState('homebanking.profilo.richiesteInCorso'), []);
  return <RequestList title={texts.title} back={texts.back} requests={useRequests('open')} />;
}
