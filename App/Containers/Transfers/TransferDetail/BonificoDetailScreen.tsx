import { useEffect } from 'react';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynText } from '../../../Components/ZynText';
import { navigate } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState, useTrackingSelectedDossierNumber } from '../../../Services/tracking';
import { PaymentDetail } from '../../Payments/PaymentDetail';
import type { PaymentView } from '../../Payments/PaymentDetail';
import type { TransferSummary } from '../../Payments/TransferRecords';
import type { ExtraSepaTransfer } from '../../Payments/TransferRecords/extraSepa';
import { texts } from './texts';
import { useBonificiScreen } from './useBonificiScreen';
import { extraSepaView } from './view';

export function BonificoDetailScreen({ route }: ScreenProps<'BonificoDetail'>) {
  const { transfer, extraSepa } = route.params ?? {};
  if (transfer) return <BonificoDetail transfer={transfer} />;
  if (extraSepa) return <ExtraSepaDetail transfer={extraSepa} />;
  return <InfoPage drawing="empty" title={texts.title1} text={texts.none} />;
}

function BonificoDetail({ transfer }: { transfer: TransferSummary }) {
  const { view, ...detail } = useBonificiScreen(transfer);
  return (
    <PaymentDetail
      {...detail}
      backText={texts.backButton}
      view={(record) => {
        const { note, remove, repeat, change, ...shown } = view(record);
        const buttons: PaymentView['buttons'] = [];
        if (remove) {
          const { button2: text } = texts;
          buttons.push({ buttonType: 'delete', icon: 'icon-delete', text, onPress: remove });
        }
        if (repeat) buttons.push({ buttonType: 'primary', text: texts.button1, onPress: repeat });
        if (change) buttons.push({ buttonType: 'primary', text: texts.button3, onPress: change });
        return { ...shown, note: note && <ZynText>{note}</ZynText>, buttons };
      }}
    />
  );
}

/** The details of a transfer outside the SEPA area. They need no request: the list contains them. */
function ExtraSepaDetail({ transfer }: { transfer: ExtraSepaTransfer }) {
  useTrackingSelectedDossierNumber(transfer.dossierNumber);
  useEffect(() => trackState('homebanking.pagamenti.bonifici.listaBonifici.dettaglioBonifico'), []);
  const repeat = () => navigate('BonificoExtraSepa', { mov: transfer, repeat: true });
  return (
    <PaymentDetail
      title={texts.title4}
      backText={texts.backButton}
      read={{ data: transfer, isLoading: false, isRefreshing: false, failure: undefined, retry: () => {} }}
      view={(record) => ({
        ...extraSepaView(record),
        buttons: [{ buttonType: 'primary', text: texts.button1, onPress: repeat }],
      })}
    />
  );
}
