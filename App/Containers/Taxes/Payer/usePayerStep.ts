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
import { reachIn } from '../Form/forms';
import type { TaxForm } from '../Form/forms';
import { isPayerReady, isPerson, noValues, payerFromEntry, payerFromRegistry, payerFromValues } from './payer';
import { withPersonalData } from './payer';
import type { PayerRules, PayerValues, TaxPayer } from './payer';
import { getPersonalData } from './personalData';
import { texts } from './texts';

interface PayerStepOptions {
  /** In the bank's log. */
  form: TaxForm;
  rules: PayerRules;
  /** Under which number the bank looks up somebody new. */
  ndg?: string | null;
  /** Called again when the bank has told more of them. `entry`: they come from the address book. */
  onPayer: (payer: TaxPaymentPayerExtended, entry?: TaxPayer) => void;
  /** What the step after this one is called. */
  leadsTo: string;
}

/** What a customer typed of a payer, with what the bank knows of them. Rejects when the bank doesn't know them. */
export async function findPayer(
  values: PayerValues,
  ndg?: string | null,
): Promise<TaxPaymentPayerExtended | undefined> {
  const payer = payerFromValues(values);
  if (!isPerson(values.fiscalCode)) return payer;
  const data = await withLoader(getPersonalData(values.fiscalCode, ndg));
  return data && withPersonalData(payer, data, values.foreignCity);
}

/** Who pays the tax: the customer, somebody from the address book, or somebody new. `PayerStep` draws it. */
export function usePayerStep({ form, rules, ndg, onPayer, leadsTo }: PayerStepOptions) {
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  const [isSettled, setIsSettled] = useState(false);
  const [isTyping, setIsTyping] = useState(false);
  const [values, setValues] = useState(noValues);
  const [wantsSaving, setWantsSaving] = useState(false);
  /** Where the bank is still being asked about the latest payer: late answers about others are dropped. */
  const latest = useRef<object>(undefined);
  const [isLookingUp, setIsLookingUp] = useState(false);
  const log = `${form} Address Book: getPersonalData Error:`;

  /** The flow goes on. */
  function settle(): void {
    setIsSettled(true);
    reachIn(form)(3, leadsTo)();
  }

  function choose(payer: TaxPaymentPayerExtended, entry?: TaxPayer): void {
    latest.current = payer;
    setIsLookingUp(false);
    setValues(noValues);
    onPayer(payer, entry);
    settle();
  }

  async function complete(payer: TaxPaymentPayerExtended): Promise<void> {
    setIsLookingUp(true);
    const data = await withLoader(getPersonalData(payer.fiscalCode ?? '')).catch((failure) => {
      // The payment can do without.
      writeLog('ERROR', log, failure);
      return undefined;
    });
    if (latest.current !== payer) return;
    setIsLookingUp(false);
    if (data) onPayer(withPersonalData(payer, data));
  }

  return {
    rules,
    isSettled,
    settle,
    /** From the step after this one. */
    returnTo: () => setIsSettled(false),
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
      if (isPerson(payer.fiscalCode)) void complete(payer);
    },
    type: () => setIsTyping(true),
    stopTyping: () => setIsTyping(false),
    /** Somebody new is complete: for the button that goes on. */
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
