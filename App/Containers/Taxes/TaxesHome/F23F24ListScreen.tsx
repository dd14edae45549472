import { useEffect } from 'react';
import { useTexts } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useTaxTab } from './useTaxTab';

export function F23F24ListScreen() {
  const { title, backButton } = useTexts('F23F24PaymentComponent', texts).listaF23F24;
  const tab = useTaxTab();
  useEffect(() => trackState('homebanking.pagamenti.f23F24.listaF23F24'), []);
  return <PaymentList title={title} backText={backButton} tabs={[{ ...tab, hasFilter: true }]} />;
}
