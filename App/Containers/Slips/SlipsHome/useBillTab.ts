import { navigate } from '../../../Services/navigation';
import type { PaymentTab } from '../../Payments/PaymentRows';
import { useBills } from '../bills';
import { texts } from './texts';

export function useBillTab(): PaymentTab<'BOLLETTINO'> {
  const { unread, ...read } = useBills();
  return {
    label: texts.section,
    title: texts.section,
    type: 'BOLLETTINO',
    read,
    onOpen: (bill: object) => navigate('BollettinoDetail', { bill }),
    empty: texts.empty,
    unread: unread && texts.unread[unread],
  };
}
