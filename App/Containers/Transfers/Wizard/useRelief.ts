import { useState } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { useBlocks } from '../../Payments/TaxRelief/AddCFForm';
import type { TransferDetail } from '../../Payments/TransferRecords';
import { laws } from './order';
import type { ClaimantType, Law, TaxRelief } from './order';

/** The bank accepts five claimants in all: the first one and four others. */
const MAX_OTHER_CLAIMANTS = 4;

const isLaw = (name: string | null | undefined): name is Law => !!name && Object.hasOwn(laws, name);

function initialValues({ beneficiaryType, beneficiaryFiscalCode, lawTypeFlag, ...old }: TransferDetail = {}) {
  const type: ClaimantType | undefined =
    beneficiaryType === 'PF' || beneficiaryType === 'CO' ? beneficiaryType : undefined;
  const [code = '', ...others] = (beneficiaryFiscalCode ?? []).map((one) => one.trim()).filter(Boolean);
  return {
    type,
    law: isLaw(lawTypeFlag) ? lawTypeFlag : undefined,
    person: { code: type === 'PF' ? code : '', others: type === 'PF' ? others.slice(0, MAX_OTHER_CLAIMANTS) : [] },
    condominium: {
      name: old.beneficiaryName ?? '',
      code: type === 'CO' ? code : '',
      administratorCode: old.administratorFiscalCode ?? '',
    },
  };
}

/**
 * The bank checks each fiscal code with a request. The form's button is disabled while a check is missing or has
 * failed. It starts disabled, because the prefilled codes of an old transfer are checked, too.
 */
function useCodeChecks() {
  const { isBlocked, blockOf } = useBlocks();
  const [hasChecked, setHasChecked] = useState(false);
  return {
    isBlocked: isBlocked || !hasChecked,
    ofMain: (name: string) => (blocked: boolean) => {
      blockOf(name)(blocked);
      if (!blocked) setHasChecked(true);
    },
    ofOther: blockOf,
  };
}

/** The controller of `ReliefStep`. Keeps both forms, for persons and for condominiums, while other steps are shown. */
export function useRelief(mov?: TransferDetail) {
  const [initial] = useState(() => initialValues(mov));
  const [type, chooseType] = useState(initial.type);
  const [law, chooseLaw] = useState(initial.law);
  const [otherCount, setOtherCount] = useState(initial.person.others.length);
  /** The claimants and the law. Undefined until the customer has completed the step for the tax relief. */
  const [relief, setRelief] = useState<TaxRelief>();

  const { control: person, getValues: getPerson } = useForm({
    mode: 'onChange',
    defaultValues: {
      code: initial.person.code,
      others: Array.from({ length: MAX_OTHER_CLAIMANTS }, (_, index) => initial.person.others[index] ?? ''),
    },
  });
  const { control: condominium, getValues: getCondominium } = useForm({
    mode: 'onChange',
    defaultValues: initial.condominium,
  });
  const isValid = { PF: useFormState({ control: person }).isValid, CO: useFormState({ control: condominium }).isValid };
  const checks = { PF: useCodeChecks(), CO: useCodeChecks() };

  function read(claimant: ClaimantType, reason: Law): TaxRelief {
    if (claimant === 'PF') {
      const { code, others } = getPerson();
      const fiscalCodes = [code, ...others].filter(Boolean).map((one) => one.toUpperCase());
      return { type: claimant, law: reason, fiscalCodes };
    }
    const { name, code, administratorCode } = getCondominium();
    return {
      type: claimant,
      law: reason,
      fiscalCodes: [code.toUpperCase()],
      name,
      administratorCode: administratorCode.toUpperCase(),
    };
  }

  return {
    type,
    chooseType,
    law,
    chooseLaw,
    person,
    condominium,
    checks,
    /** How many fields for other claimants are shown. */
    otherCount,
    addClaimant: otherCount < MAX_OTHER_CLAIMANTS ? () => setOtherCount(otherCount + 1) : undefined,
    isReady: !!type && !!law && isValid[type] && !checks[type].isBlocked,
    relief,
    save: () => {
      if (type && law) setRelief(read(type, law));
    },
  };
}

export type ReliefForm = ReturnType<typeof useRelief>;
