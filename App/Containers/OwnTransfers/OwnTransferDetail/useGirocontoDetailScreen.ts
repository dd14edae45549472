import { useEffect } from 'react';
import { useOperation } from '../../../Components/useOperation';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { navigate, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { trackAction, trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { hasNumber } from '../../Payments/payingAccounts';
import type { PaymentView } from '../../Payments/PaymentDetail';
import { useTransferDetail } from '../../Payments/TransferRecords';
import type { TransferDetail, TransferSummary } from '../../Payments/TransferRecords';
import { revocation, revocationRefusal } from '../../Payments/TransferRecords/revocation';
import { texts } from './texts';
import { choicesFor, sectionsOf, stateOf } from './view';

const page = 'homebanking.pagamenti.giroconto.dettaglioGiroconto';
const deletion = 'homebanking.pagamenti.giroconto.elimina';

const leave = () => navigateBackOnSpecificScreen('GirocontiIndex', undefined);

export function useGirocontoDetailScreen(transfer: TransferSummary) {
  const { category, dossierNumber } = transfer;
  const isRecurring = category === 'RECURRING_INTERNAL_TRANSFER';
  const step_name = isRecurring ? texts.title2 : texts.title1;
  const account = useSelector(userSelectors.getBankAccountLightSingle(dossierNumber));
  const deposits = useSelector(userSelectors.getDepositAccountLight);
  const read = useTransferDetail(account, transfer, {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'GirocontoDetailScreen : errore API getTransaferPayments detail',
        at: { page, step_number: 1, step_name },
      }),
  });
  useEffect(() => trackState(page), []);

  const { perform } = useOperation(revocation, {
    messageFor: ({ kind, failure }) => {
      if (kind === 'unknown') return null;
      return kind === 'wrongProof' ? undefined : revocationRefusal(failure);
    },
    onDone: () => {
      const overrideConfig = { service_name: 'giroconto' };
      trackState(deletion, { step: 'fine', step_name, overrideConfig });
      trackAction(
        deletion,
        {
          dossierNumber,
          overrideConfig: {
            ...overrideConfig,
            product_name: 'conto-corrente',
            step_name,
            step_number: 1,
            process_esit: 'ok',
          },
        },
        'fine_richieste_ac',
      );
      showMessage('success', texts.deleted);
      leave();
    },
    onProblem: ({ kind, failure, message }) => {
      const call = kind === 'unprepared' ? 'prepare' : 'execute';
      reportFailure(failure, {
        log: `GirocontoDetailScreen: errore API ${call} delete:`,
        at: { page: deletion, step_number: 1, step_name },
        message,
      });
      if (kind !== 'unknown') return;
      showMessage('warning', texts.unknown);
      leave();
    },
  });

  function remove(detail: TransferDetail): void {
    const identificationKey = detail.identificationKey ?? transfer.identificationKey;
    if (!account || !category || !identificationKey) return;
    trackState(deletion, {
      step: 'inizio',
      step_name,
      overrideConfig: { product_name: 'conto-corrente', service_name: 'giroconto' },
      withAction: true,
    });
    void perform({ transfer: { ...transfer, category }, detail: { ...detail, identificationKey }, account });
  }

  function view(detail: TransferDetail): PaymentView {
    const fromDeposit = deposits.some((one) => hasNumber(one, detail.senderCurrentAccount?.accountNumber));
    const choices = choicesFor(detail, isRecurring ? 'recurring' : fromDeposit ? 'deposit' : 'once');
    const reopen = (repeat: boolean) => navigate('NuovoGiroconto', { ricorrente: false, mov: detail, repeat });
    const buttons: PaymentView['buttons'] = [];
    if (choices.canDelete) {
      buttons.push({
        buttonType: 'delete',
        icon: 'icon-delete',
        text: texts.button2,
        onPress: () => remove(detail),
      });
    }
    if (choices.canRepeat) buttons.push({ buttonType: 'primary', text: texts.button1, onPress: () => reopen(true) });
    if (choices.canChange) buttons.push({ buttonType: 'primary', text: texts.button3, onPress: () => reopen(false) });
    return { state: stateOf(detail, isRecurring), sections: sectionsOf(detail, isRecurring), buttons };
  }

  return { title: step_name, read, view };
}
