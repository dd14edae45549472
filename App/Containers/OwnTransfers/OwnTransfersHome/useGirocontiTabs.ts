import type { TransferType } from '../../../Models/payments';
import { reportFailure } from '../../../Services/failures';
import { navigate } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { commonAccount } from '../../Payments/payingAccounts';
import type { PaymentTab } from '../../Payments/PaymentRows';
import { useTransfers } from '../../Payments/TransferRecords';
import { texts } from './texts';

export function useGirocontiTabs(): [PaymentTab<'GIROCONTO'>, PaymentTab<'GIROCONTO_RICORRENTI'>] {
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  const name = `${registry?.surname ?? ''} ${registry?.name ?? ''}`.trim();
  const read = useTransfers({
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'GirocontiScreen : errore API getTransaferPayments',
        banner: getErrorMessage(failure),
      }),
  });
  const only = (wanted: TransferType) => {
    const data = read.data?.filter(({ category }) => category === wanted);
    return {
      read: { ...read, data },
      dossierNumber: commonAccount(data),
      name,
      onOpen: (transfer: object) => navigate('GirocontoDetail', { transfer }),
    };
  };
  return [
    { ...texts.once, ...only('INTERNAL_TRANSFER'), type: 'GIROCONTO', hasFilter: true },
    { ...texts.recurring, ...only('RECURRING_INTERNAL_TRANSFER'), type: 'GIROCONTO_RICORRENTI' },
  ];
}
