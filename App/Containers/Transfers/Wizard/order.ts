import type { PlanRecord } from '../../Payments/RecurringPlan/plan';
import type { PreparedTransfer, TransferCheck } from '../../Payments/transferPayments/bodies';
import type { SepaTransfer } from '../SepaTransfer/BonificoSepaService';

/** The laws under which a part of the expense comes back, by their names at the bank. */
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
  /** Of everybody who claims it, or of the condominium. */
  fiscalCodes: string[];
  /** Of a condominium. */
  name?: string;
  administratorCode?: string;
}

/** A transfer as the wizard has gathered it. Each kind adds its own. */
export interface WizardOrder extends SepaTransfer {
  relief?: TaxRelief;
  recurring?: PlanRecord;
}

/** What the bank has made of it: the customer sees it, and it goes back as it came. */
export interface PreparedOrder extends PreparedTransfer {
  taxReliefWireTransferCheck?: TransferCheck | null;
  wireTransferExtraSepa?: TransferCheck | null;
  recurringPlan?: { dispositionId?: string | null; periodicity?: PlanRecord['periodicity'] | null } | null;
}

/** The transfer itself, whatever the answer calls it. */
export const checkOf = (prepared: PreparedOrder | undefined): TransferCheck =>
  prepared?.wireTransferCheck ?? prepared?.taxReliefWireTransferCheck ?? prepared?.wireTransferExtraSepa ?? {};

/** When the bank will make the transfer; a standing order, when it will make the first one. */
export const executionOf = (order: WizardOrder | undefined, prepared: PreparedOrder | undefined) =>
  order?.recurring
    ? { day: order.recurring.firstPaymentDate, isRecurring: true }
    : { day: checkOf(prepared).executionDate };
