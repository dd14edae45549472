import { cmsText, useCms } from '../../../Services/content';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useBillTab } from './useBillTab';

export function BollettinoListScreen() {
  const [, text] = useCms('BollettiniIndex');
  const tab = useBillTab();
  const { title, back } = texts.list;
  return <PaymentList title={cmsText(text?.title, title)} backText={back} tabs={[{ ...tab, hasFilter: true }]} />;
}
