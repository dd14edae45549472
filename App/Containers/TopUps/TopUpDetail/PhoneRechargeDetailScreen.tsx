import { useEffect } from 'react';
import { InfoPage } from '../../../Components/InfoPage';
import type { StateVariant } from '../../../Components/ZynStateDot';
import { labelOf, phoneStatusLabel } from '../../../Models/payments';
import { openBankPdf } from '../../../Services/bankPdf';
import { navigate } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { formatEuros } from '../../../Utils/amounts';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { PaymentDetail } from '../../Payments/PaymentDetail';
import type { PaymentView } from '../../Payments/PaymentDetail';
import type { TopUp } from '../topUps';

const page = 'homebanking.pagamenti.ricaricheTelefoniche.dettaglioRicaricheTelefoniche';

const title = 'Ricarica telefonica';

const variants: Record<string, StateVariant> = {
  Eseguita: 'active',
  'In esecuzione': 'temporary',
  Rifiutata: 'blocked',
};

export function PhoneRechargeDetailScreen({ route }: ScreenProps<'PhoneRechargeDetail'>) {
  useEffect(() => trackState(page), []);
  const { phoneRecharge } = route.params ?? {};
  if (!phoneRecharge)
    return <InfoPage drawing="empty" title={title} text="Per vedere una ricarica, toccala nella lista." />;
  // The record from the list is complete, so the page loads nothing.
  const read = { data: phoneRecharge, isLoading: false, isRefreshing: false, failure: undefined, retry: () => {} };
  return <PaymentDetail title={title} backText="Lista ricariche telefoniche" read={read} view={viewOf} />;
}

function viewOf(topUp: TopUp): PaymentView {
  const { identificationKey, rivedoNumber, rivedoCompany, fees, amount, totalAmount } = topUp;
  const state = labelOf(phoneStatusLabel, topUp.operationPaymentStatus?.toLowerCase());
  const save = () =>
    void openBankPdf(
      {
        channel: 'PhoneRechargePrints',
        query: { identificationKey: identificationKey ?? '' },
        name: 'RicaricaTelefonica',
      },
      {
        at: { page, step_number: 1, step_name: 'Ricariche telefoniche' },
        banner: ErrorMessages['appjson.generic'],
      },
    );
  return {
    state: { text: state, variant: variants[state] },
    sections: [
      {
        rows: [
          ['Numero Cellulare', rivedoNumber],
          ['Operatore', rivedoCompany?.description],
          ['Importo commissioni', formatEuros(fees)],
          ['Importo ricarica', formatEuros(amount)],
          ['Importo totale', formatEuros(totalAmount)],
        ],
      },
    ],
    buttons: [
      { buttonType: 'secondary', text: 'Salva PDF', onPress: save },
      {
        buttonType: 'primary',
        text: 'Ripeti',
        onPress: () => navigate('PhoneRechargeNew', { phoneRecharge: topUp }),
      },
    ],
  };
}
