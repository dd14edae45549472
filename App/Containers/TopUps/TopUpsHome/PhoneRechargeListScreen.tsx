import { useEffect } from 'react';
import { cmsText, useCms } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { navigate } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { PaymentList } from '../../Payments/PaymentList';
import { failed, useOperators, useTopUps } from '../topUps';
import type { TopUp } from '../topUps';
import { texts } from './texts';

const page = 'homebanking.pagamenti.ricaricheTelefoniche.listaRicaricheTelefoniche';

export function PhoneRechargeListScreen() {
  const [, text] = useCms('PhoneRechargeIndex');
  const read = useTopUps(page);
  const operators = useOperators(useSelector(userSelectors.getNdg), {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'PhoneRechargeListScreen: getRivedoOperators',
        at: { page, step_number: 1, step_name: texts.index.title },
        banner: failed,
      }),
  });
  useEffect(() => trackState(page), []);
  const { title, back } = texts.list;
  return (
    <PaymentList
      title={cmsText(text?.title, title)}
      backText={back}
      tabs={[
        {
          label: texts.section,
          title: texts.section,
          type: 'RICARICA_TELEFONICA',
          read,
          hasFilter: true,
          operators: (operators.data ?? []).flatMap(({ name }) => name ?? []),
          onOpen: (phoneRecharge) => navigate('PhoneRechargeDetail', { phoneRecharge: phoneRecharge as TopUp }),
          empty: texts.empty,
        },
      ]}
    />
  );
}
