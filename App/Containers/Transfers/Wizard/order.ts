import type { PlanRecord } from '../../Payments/RecurringPlan/plan';
import type { PreparedTransfer, TransferCheck } from '../../Payments/TransferRecords/bodies';
import type { SepaTransfer } from '../SepaTransfer/BonificoSepaService';

/** The laws that grant a tax relief, by the bank's names. */
export const laws = {
  ENERGY_RENEWAL: 'Riqualificazione energetica: Art. 1 dal comma 344 al 347, della L.296/2006',
  BUILDING_RENEWAL: 'Ristrutturazione edilizia: Art. 16-bis del TUIR',
  FURNITURE: 'Arredi: Art. 16 bis del TUIR',
  ANTISEISMIC: 'Detrazione interventi antisismici: Art. 16-bis del TUIR',
};

export type Law = keyof typeof laws;

/** Who claims the relief: a person ("PF") or a condominium ("CO"). */
export type ClaimantType = 'PF' | 'CO';

export interface TaxRelief {
  type: ClaimantType;
  law: Law;
  /** The fiscal codes of all claimants, or of the condominium. */
  fiscalCodes: string[];
  /** The condominium's name. */
  name?: string;
  administratorCode?: string;
}

export interface WizardOrder extends SepaTransfer {
  relief?: TaxRelief;
  recurring?: PlanRecord;
}

/** The bank's answer to the prepare request. The execute request sends parts of it back: see `bodies.ts`. */
export interface PreparedOrder extends PreparedTransfer {
  taxReliefWireTransferCheck?: TransferCheck | null;
  wireTransferExtraSepa?: TransferCheck | null;
  recurringPlan?: { dispositionId?: string | null; periodicity?: PlanRecord['periodicity'] | null } | null;
}

/** The transfer as the bank has prepared it. Its field in the answer depends on the kind of transfer. */
export const checkOf = (prepared: PreparedOrder | undefined): TransferCheck =>
  prepared?.wireTransferCheck ?? prepared?.taxReliefWireTransferCheck ?? prepared?.wireTransferExtraSepa ?? {};

/** The day on which the bank will execute the transfer. */
export function executionDayOf(prepared: PreparedOrder | undefined): number | undefined {
  const { executionDate, insertDate } = checkOf(prepared);
  return executionDate ?? insertDate ?? undefined;
}

export const executionOf = (order: WizardOrder | undefined, prepared: PreparedOrder | undefined) =>
  order?.recurring ? { day: order.recurring.firstPaymentDate, isRecurring: true } : { day: executionDayOf(prepared) };
