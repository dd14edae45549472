import { useState } from 'react';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { trackPushEvent } from '../../../Services/pushEvents';
import { printDate } from '../../../Utils/dates';
import type { ServiceKey } from '../../../Utils/productCatalog';
import type { LoanCardType } from '../../Products/genericProducts';
import { getRemainingDebt } from '../../Products/ProductCard/loanFaces';
import { ProductCard } from '../../Products/ProductCard/ProductCard';
import { ZynLoanDrawer } from '../EarlyRepayment/PayOffDrawer/ZynLoanDrawer';
import type { LoanProduct } from './useLoanOverviewScreen';

const details: Record<LoanCardType, ServiceKey> = {
  PP: 'PP_DETTAGLIO',
  LC: 'LC_DETTAGLIO',
  CQS: 'CQS_DETTAGLIO',
  CR: 'CR_DETTAGLIO',
  LCP: 'LCP_DETTAGLIO',
  VQ: 'VQ_DETTAGLIO',
};

export function LoanCard({ loan }: { loan: LoanProduct }) {
  const { getEnabledServices } = useProductServices();
  const [isPayOffOpen, setIsPayOffOpen] = useState(false);
  const { type, product } = loan;
  const { dossierNumber } = product;
  const numeroPratica = dossierNumber;
  const params =
    type === 'PP'
      ? { numeroPratica, dataProssimaRata: loan.statoPratica?.dataScadenza?.time, loanState: loan.state }
      : type === 'VQ'
        ? { numeroPratica, rate: printDate(loan.rate?.scadenzaRiferimento?.time) }
        : { numeroPratica };
  const open = (key: ServiceKey) => getEnabledServices([{ key, params }])[0]?.onPress;

  const settings = {
    PP: open('PP_MENU'),
    CR: open('CR_MENU'),
    LCP: () => navigate('PrivativeCreditLineServicesSettings', { dossierNumber }),
    VQ: () => navigate('TrivexServicesSettings', { dossierNumber }),
    LC: undefined,
    CQS: undefined,
  }[type];
  const payOff = () => {
    trackPushEvent('saldo-anticipato', { NUMERO_PRATICA: numeroPratica });
    navigate('LoanEarlyRepayment', { numeroPratica });
  };

  return (
    <>
      <ProductCard
        product={loan}
        onProductNamePress={open(details[type])}
        onSettingsIconPress={settings}
        onLinkPress={payOff}
        onInfoPress={() => setIsPayOffOpen(true)}
      />
      {type === 'PP' && (
        <ZynLoanDrawer
          deze={getRemainingDebt(loan.statoPratica)}
          visible={isPayOffOpen}
          onClose={() => setIsPayOffOpen(false)}
          trackingPath="homebanking.prodotti.prestitoPersonale.overview"
        />
      )}
    </>
  );
}
