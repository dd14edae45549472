import { InfoPage } from '../../../Components/InfoPage';
import type { ScreenProps } from '../../../Services/navigation';
import { PaymentDetail } from '../../Payments/PaymentDetail';
import type { TransferSummary } from '../../Payments/TransferRecords';
import { texts } from './texts';
import { useGirocontoDetailScreen } from './useGirocontoDetailScreen';

export const GirocontoDetailScreen = ({ route }: ScreenProps<'GirocontoDetail'>) =>
  route.params?.transfer ? (
    <GirocontoDetail transfer={route.params.transfer} />
  ) : (
    <InfoPage drawing="empty" title={texts.title1} text="Per vedere un giroconto, toccalo nella lista dei giroconti." />
  );

function GirocontoDetail({ transfer }: { transfer: TransferSummary }) {
  const detail = useGirocontoDetailScreen(transfer);
  return <PaymentDetail {...detail} backText={texts.backButton} />;
}
