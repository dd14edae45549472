import { useEffect } from 'react';
import { useTexts } from '../../../Services/content';
import { trackState } from '../../../Services/tracking';
import { PaymentList } from '../../Payments/PaymentList';
import { texts } from './texts';
import { useGirocontiTabs } from './useGirocontiTabs';

export function GirocontiListScreen() {
  const { list } = useTexts('GirocontoComponent', texts);
  const tabs = useGirocontiTabs();
  useEffect(() => trackState('homebanking.pagamenti.giroconto.listaGiroconti'), []);
  return <PaymentList title={list.title} backText={list.back} tabs={tabs} />;
}
