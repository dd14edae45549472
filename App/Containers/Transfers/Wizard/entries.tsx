import { useEffect } from 'react';
import { trackState } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import type { PayeeKind } from '../../Payments/Payee/payee';
import type { TransferDetail } from '../../Payments/TransferRecords';
import type { PaymentFormParams } from '../../Payments/usePaymentForm';
import { TransferWizard } from './TransferWizard';

/** Makes the screen that opens the wizard for one kind of transfer. */
const entry = (kind: PayeeKind, page: PageName) =>
  function WizardEntry({ route }: { route: { params?: PaymentFormParams<TransferDetail> } }) {
    useEffect(() => trackState(page), []);
    return <TransferWizard kind={kind} {...route.params} />;
  };

export const BonificoExtraSepa = entry('extraSepa', 'homebanking.pagamenti.bonifici.bonificoExtraSepa');
export const BonificoAgevolazioniFiscali = entry(
  'taxRelief',
  'homebanking.pagamenti.bonifici.bonificoAgevolazioniFiscali',
);
export const BonificoRicorrente = entry('standingOrder', 'homebanking.pagamenti.bonifici.ordinePermanenteDiBonifico');

/** A SEPA transfer with its own step for the instalment plans. Only deep links open this screen. */
export const BonificiSepa = () => <TransferWizard kind="sepa" />;
