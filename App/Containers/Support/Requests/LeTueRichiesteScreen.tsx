import { useEffect } from 'react';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { RequestList } from './RequestList';
import { useRequests } from './useRequests';

/** Lists all of the customer's requests. `PendingRequests` lists only the open ones. */
export function LeTueRichiesteScreen({ route }: ScreenProps<'LeTueRichieste'>) {
  useEffect(() => trackState('homebanking.profilo.richiesteInCorso'), []);
  const back = route.params?.prevScreen ?? 'Indietro';
  return <RequestList title="Le tue richieste" back={back} requests={useRequests('all')} />;
}
