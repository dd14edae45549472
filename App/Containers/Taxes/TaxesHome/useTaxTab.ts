import { reportFailure } from '../../../Services/failures';
import { navigate } from '../../../Services/navigation';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { PaymentTab } from '../../Payments/PaymentRows';
import { useTaxPayments } from '../taxPayments';
import { texts } from './texts';

export function useTaxTab(): PaymentTab<'TAX_PAYMENT'> {
  const { titleSection: title } = texts.index;
  const read = useTaxPayments({
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'F23F24 List : errore API getTaxPaymentsForChannel',
        banner: getErrorMessage(failure),
      }),
  });
  return {
    label: title,
    title,
    type: 'TAX_PAYMENT',
    read,
    onOpen: (taxPayment: object) => navigate('F23F24Detail', { taxPayment }),
    empty: texts.empty,
  };
}
