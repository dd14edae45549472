import type { OverviewSmallCardProps } from '../../../Components/OverviewSmallCard';
import { navigate } from '../../../Services/navigation';
import type { useProductServices } from '../../../Services/productServices';
import type { LoanProduct } from './useLoanOverviewScreen';

type Services = Pick<ReturnType<typeof useProductServices>, 'getEnabledServices'>;

/** The tiles with the most common actions for a loan or credit line; undefined if it has none. */
export function shortcutsFor(loan: LoanProduct, { getEnabledServices }: Services): OverviewSmallCardProps | undefined {
  const numeroPratica = loan.product.dossierNumber;
  const params = { numeroPratica };
  const instalments = (key: 'LCP_RATE' | 'VQ_RATE') => ({
    operations: getEnabledServices([{ key, params, icon: 'icon-zyner-rimborsi-e-rate-white' }]),
    alternateTypes: true,
  });
  switch (loan.type) {
    case 'PP':
      if (loan.state === 'CLOSED' || loan.state === 'SOLD') {
        return {
          operations: getEnabledServices([{ key: 'PP_DOCUMENTI', params }]),
          alternateTypes: true,
          breakText: false,
        };
      }
      if (loan.state !== 'ACTIVE') return undefined;
      return {
        operations: [
          ...getEnabledServices([
            { key: 'PP_RATE', params },
            ...(loan.option ? [{ key: 'PP_OPZIONI_FLESSIBILI' as const, params }] : []),
          ]),
          {
            title: 'Estratto conto e Documenti',
            icon: 'icon-documenti-green',
            onPress: () => navigate('LoanStatementAndDocument', params),
          },
        ],
      };
    case 'LCP':
      return loan.state === 'ACTIVE' ? instalments('LCP_RATE') : undefined;
    case 'VQ':
      return loan.state === 'ACTIVE' ? instalments('VQ_RATE') : undefined;
    default:
      return undefined;
  }
}
