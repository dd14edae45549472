import { useEffect } from 'react';
import { cmsText, useCms } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useTaxTab } from './useTaxTab';

export function F23F24ListScreen() {
  const [, text] = useCms('F23F24PaymentComponent');
  const tab = useTaxTab();
  useEffect(() => trackState('homebanking.pagamenti.f23F24.listaF23F24'), []);
  const { title, backButton } = texts.listaF23F24;
  return <PaymentList title={cmsText(text?.title, title)} backText={backButton} tabs={[{ ...tab, hasFilter: true }]} />;
}
