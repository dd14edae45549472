import { useEffect } from 'react';
import { useFreshRegistry, useOperationGate } from '../../../Components/useOperationGate';
import { cmsText, useCms } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { PaymentHome } from '../../Payments/PaymentHome';
import { useTopUps } from '../topUps';
import { texts } from './texts';

const page = 'homebanking.pagamenti.ricaricheTelefoniche';

const { title, back, button, all } = texts.index;

const at = { page, step_name: title, log: 'PhoneRechargeIndex' } as const;

/** Where customers top up phones, and see which they have topped up. */
export function PhoneRechargeIndexScreen() {
  const [text] = useCms('PhoneRechargeIndex');
  const read = useTopUps(page);
  useFreshRegistry(at);
  const gate = useOperationGate({ token: 'partnerBank', registry: 'onEntry', at });
  useEffect(() => trackState(page), []);
  const begin = () =>
    gate.enter([{ route: 'PhoneRechargeIndex' }, { route: 'PhoneRechargeNew' }], () => navigate('PhoneRechargeNew'));
  return (
    <>
      <PaymentHome
        title={cmsText(text?.title, title)}
        backText={back}
        buttons={[{ text: button, onPress: begin }]}
        section={texts.section}
        tabs={[{ label: texts.section, type: 'RICARICA_TELEFONICA', read, empty: texts.empty }]}
        all={{ text: all, onPress: () => navigate('PhoneRechargeList') }}
      />
      {gate.drawers}
    </>
  );
}
