import { useEffect } from 'react';
import { cmsText, useCms } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useGirocontiTabs } from './useGirocontiTabs';

export function GirocontiListScreen() {
  const [, text] = useCms('GirocontoComponent');
  const tabs = useGirocontiTabs();
  useEffect(() => trackState('homebanking.pagamenti.giroconto.listaGiroconti'), []);
  const { title, backButton } = texts.listaGiroconti;
  return <PaymentList title={cmsText(text?.title, title)} backText={backButton} tabs={tabs} />;
}
