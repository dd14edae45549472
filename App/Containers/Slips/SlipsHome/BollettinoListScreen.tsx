import { useTexts } from '../../../Services/content';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useBillTab } from './useBillTab';

export function BollettinoListScreen() {
  const { list } = useTexts('BollettiniIndex', texts);
  const tab = useBillTab();
  return <PaymentList title={list.title} backText={list.back} tabs={[{ ...tab, hasFilter: true }]} />;
}
