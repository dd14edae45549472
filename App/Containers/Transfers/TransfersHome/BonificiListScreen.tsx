import { useEffect } from 'react';
import { cmsText, useCms } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useBonificiTabs } from './useBonificiTabs';

export function BonificiListScreen() {
  const [, text] = useCms('BankTransferComponent');
  const tabs = useBonificiTabs();
  useEffect(() => trackState('homebanking.pagamenti.bonifici.listaBonifici'), []);
  const { title, backButton } = texts.listaBonifici;
  return <PaymentList title={cmsText(text?.title, title)} backText={backButton} tabs={tabs} />;
}
