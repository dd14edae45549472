import type { PageName } from '../../../Services/tracking';
import { centsOf } from '../../../Utils/amounts';
import type { WireTransferItem } from '../../Payments/AddressBook/records';
import { oldPayeeOf } from '../../Payments/Payee/payee';
import type { PayeeKind } from '../../Payments/Payee/payee';
import type { PlanInput } from '../../Payments/RecurringPlan/plan';
import type { TransferDetail } from '../../Payments/TransferRecords';
import type { PaymentFormParams } from '../../Payments/usePaymentForm';
import { firstDay, oldPlanOf } from './days';

interface Values {
  payee?: WireTransferItem;
  cents: number | null;
  plan: PlanInput;
  reason: string;
  day: number;
  isUrgent: boolean;
}

export function pageOf(kind: PayeeKind, { mov, repeat }: PaymentFormParams<TransferDetail>): PageName {
  const purpose = !mov ? 'new' : repeat ? 'repeat' : 'change';
  const path = 'homebanking.pagamenti.bonifici';
  const pages = {
    sepa: {
      new: `${path}.bonificoSepa`,
      repeat: `${path}.bonificoSepa.ripeti`,
      change: `${path}.bonificoSepa.modifica`,
    },
    taxRelief: {
      new: `${path}.bonificoAgevolazioniFiscali`,
      repeat: `${path}.bonificoAgevolazioniFiscali.ripeti`,
      change: `${path}.bonificoAgevolazioniFiscali.modifica`,
    },
    standingOrder: {
      new: `${path}.ordinePermanenteDiBonifico`,
      repeat: `${path}.ordinePermanenteDiBonifico.ripeti`,
      change: `${path}.ordinePermanenteDiBonifico`,
    },
    extraSepa: {
      new: `${path}.bonificoExtraSepa`,
      repeat: `${path}.bonificoExtraSepa.ripeti`,
      change: `${path}.bonificoExtraSepa`,
    },
  } as const;
  return pages[kind][purpose];
}

/** The payee of an old transfer. Only accounts outside the SEPA area need the SWIFT code. */
const payeeOf = (kind: PayeeKind, { recipient, recipientCurrentAccount }: TransferDetail): WireTransferItem => ({
  ...oldPayeeOf(recipient ?? {}, recipientCurrentAccount),
  swift: kind === 'extraSepa' ? recipientCurrentAccount?.bic : null,
});

/** The initial values of the form. A repeated transfer starts without an amount. */
export const initialValues =
  (kind: PayeeKind) =>
  ({ mov, repeat }: PaymentFormParams<TransferDetail>): Values => ({
    payee: mov && payeeOf(kind, mov),
    cents: mov && !repeat ? centsOf(mov.amount) : null,
    plan: oldPlanOf(mov),
    reason: mov?.reason ?? '',
    day: firstDay(repeat ? undefined : mov?.executionDate),
    isUrgent: !repeat && mov?.urgencyFlag === '1',
  });
