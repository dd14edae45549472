import { InfoPage } from '../../../Components/InfoPage';
import type { PayeeKind } from '../../Payments/Payee/payee';
import type { TransferDetail } from '../../Payments/transferPayments';
import type { TakenUp } from '../../Payments/useTakenUp';

export interface TransferWizardProps extends TakenUp<TransferDetail> {
  kind: Exclude<PayeeKind, 'sepa'>;
}

const titles: Record<TransferWizardProps['kind'], string> = {
  extraSepa: 'Bonifico Extra SEPA',
  taxRelief: 'Bonifico agevolazioni fiscali',
  standingOrder: 'Ordine permanente bonifico',
};

/** The transfers that are still to come: who opens one is told so. */
export const TransferWizard = ({ kind }: TransferWizardProps) => (
  <InfoPage drawing="maintenance" title={titles[kind]} text="Il servizio non è disponibile. Riprova più tardi." />
);
