import { labelOf, REVOCATION_LABEL, Seda, StateDotTypology, Typology } from '../../../Models/payments';
import { printDate } from '../../../Utils/dates';
import { isClosed } from '../../../Utils/mandates';
import type { PaymentView } from '../../Payments/PaymentDetail';
import type { DetailRow } from '../../Payments/PaymentRecap';
import type { MandateDetail } from './mandateChanges';
import { texts } from './texts';

export type Change = 'revoke' | 'lock' | 'unlock';

const statusOf = ({ status }: MandateDetail) => status?.toUpperCase() ?? '';

export function stateOf(mandate: MandateDetail): PaymentView['state'] {
  if (mandate.type === 'REQ REVOKE') return { variant: 'temporary', text: REVOCATION_LABEL };
  const status = statusOf(mandate);
  return { variant: StateDotTypology[status], text: labelOf(Typology, status) };
}

/** Which changes the customer can make. Only companies with advanced SEDA accept changes through the bank. */
export function changesOf(mandate: MandateDetail): Change[] {
  if (mandate.advancedCompanyFlag !== 'A') return [];
  const changes: Record<string, Change[]> = { ACTIVE: ['revoke', 'lock'], BLOCKED: ['unlock'] };
  return changes[statusOf(mandate)] ?? [];
}

export function rowsOf(mandate: MandateDetail, explainSeda: () => void): DetailRow[] {
  const { lastInsertDate, insertDate, activationDate, executionDate, closureDate } = mandate;
  const asked: DetailRow[] = isClosed(mandate) ? [] : [[texts.insertDate, printDate(lastInsertDate || insertDate)]];
  const closed: DetailRow[] = closureDate ? [[texts.closureDate, printDate(closureDate)]] : [];
  return [
    ...asked,
    [texts.activationDate, printDate(activationDate || executionDate)],
    ...closed,
    [texts.identificationId, mandate.companyId],
    [texts.intestatario, mandate.payer?.name],
    [texts.conto, mandate.accountNumber],
    [texts.type, mandate.authType === '01' ? texts.auth1 : texts.auth2],
    [texts.rif, mandate.mandateId],
    [texts.seda, labelOf(Seda, mandate.advancedCompanyFlag), { text: texts.whats, onPress: explainSeda }],
  ];
}
