import { useEffect } from 'react';
import { useTexts } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useBonificiTabs } from './useBonificiTabs';

export function BonificiListScreen() {
  const { list } = useTexts('BankTransferComponent', texts);
  const tabs = useBonificiTabs();
  useEffect(() => trackState('homebanking.pagamenti.bonifici.listaBonifici'), []);
  return <PaymentList title={list.title} backText={list.back} tabs={tabs} />;
}
