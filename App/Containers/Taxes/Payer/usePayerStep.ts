import { useRef, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { isBankFailure } from '../../../Models/bank';
import type { TaxPaymentPayerExtended } from '../../../Models/payments';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { writeLog } from '../../../Services/logging';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { usePreloadedAddressBook } from '../../Payments/AddressBook/addressBook';
import type { TaxForm } from '../Form/forms';
import {
  isPayerReady,
  isPerson,
  noValues,
  payerFromEntry,
  payerFromRegistry,
  payerFromValues,
  withPersonalData,
} from './payer';
import type { PayerRules, PayerValues, TaxPayer } from './payer';
import { getPersonalData } from './personalData';
import { texts } from './texts';

interface PayerStepOptions {
  form: TaxForm;
  rules: PayerRules;
  /** The customer number that the bank needs to look up a new payer. */
  ndg?: string | null;
  /**
   * Called with the chosen payer, and again when the bank has completed their data. `entry`: the payer's entry in the
   * address book.
   */
  onPayer: (payer: TaxPaymentPayerExtended, entry?: TaxPayer) => void;
  /** Called when the customer has chosen a payer from the list. Moves the form to the next step. */
  onChosen: () => void;
}

/**
 * Creates a payer from the typed values. For a person, adds the bank's data: rejects if the bank doesn't know the
 * fiscal code, and returns undefined if the session has expired.
 */
export async function findPayer(
  values: PayerValues,
  ndg?: string | null,
): Promise<TaxPaymentPayerExtended | undefined> {
  const payer = payerFromValues(values);
  if (!isPerson(values.fiscalCode)) return payer;
  const data = await withLoader(getPersonalData(values.fiscalCode, ndg));
  return data && withPersonalData(payer, data, values.foreignCity);
}

export function usePayerStep({ form, rules, ndg, onPayer, onChosen }: PayerStepOptions) {
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  usePreloadedAddressBook('taxPayments');
  const [isTyping, setIsTyping] = useState(false);
  const [values, setValues] = useState(noValues);
  const [wantsSaving, setWantsSaving] = useState(false);
  /** The payer chosen last. The bank's answers about earlier choices are ignored. */
  const latest = useRef<object>(undefined);
  const [isLookingUp, setIsLookingUp] = useState(false);
  const log = `${form} Address Book: getPersonalData Error:`;

  function choose(payer: TaxPaymentPayerExtended, entry?: TaxPayer): void {
    latest.current = payer;
    setIsLookingUp(false);
    setValues(noValues);
    onPayer(payer, entry);
    onChosen();
  }

  async function addPersonalData(payer: TaxPaymentPayerExtended): Promise<void> {
    setIsLookingUp(true);
    const data = await withLoader(getPersonalData(payer.fiscalCode ?? '')).catch((failure) => {
      // The payment works without the bank's data about the payer.
      writeLog('ERROR', log, failure);
      return undefined;
    });
    if (latest.current !== payer) return;
    setIsLookingUp(false);
    if (data) onPayer(withPersonalData(payer, data));
  }

  return {
    form,
    rules,
    isTyping,
    values,
    change: (changed: Partial<PayerValues>) => setValues((last) => ({ ...last, ...changed })),
    isReady: isPayerReady(values, rules),
    wantsSaving,
    setWantsSaving,
    isLookingUp,
    customerName: [registry?.name, registry?.surname].filter((name) => name?.trim()).join(' '),
    chooseSelf: () => choose(payerFromRegistry(registry)),
    chooseEntry: (entry: TaxPayer) => {
      const payer = payerFromEntry(entry);
      choose(payer, entry);
      if (isPerson(payer.fiscalCode)) void addPersonalData(payer);
    },
    type: () => setIsTyping(true),
    stopTyping: () => setIsTyping(false),
    /** Looks up the typed payer when the customer leaves the form. */
    submit: async () => {
      const payer = await findPayer(values, ndg).catch((failure: unknown) => {
        const isUnknown = isBankFailure(failure) && failure.code === '001GT0202';
        reportFailure(failure, { log, banner: isUnknown ? texts.unknownCode : getErrorMessage(failure) });
        throw new StepNotDone();
      });
      if (!payer) throw new StepNotDone();
      latest.current = payer;
      setIsLookingUp(false);
      onPayer(payer);
    },
  };
}

export type PayerStepState = ReturnType<typeof usePayerStep>;
