import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { isBankFailure } from '../../../Models/bank';
import { openBankPdf } from '../../../Services/bankPdf';
import { useTexts } from '../../../Services/content';
import type { Report } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { creditingForm } from './creditingForm';
import type { CreditingForm } from './creditingForm';
import { texts } from './texts';

const PAGE = 'homebanking.prodotti.contoCorrente.accreditoStipendioPensione';

/**
 * The error message depends on the failure: the bank refused the form, didn't answer, or sent something other than a
 * PDF.
 */
function reportOf(failure: unknown): Report {
  const at = { page: PAGE, step_number: 2, step_name: texts.download.title.builtIn } as const;
  if (!isBankFailure(failure)) {
    return { log: 'ko savePdf (wages crediting operation)', at, banner: texts.failed, message: texts.failed };
  }
  if (failure.kind === 'refused') return { at, banner: texts.refused, message: texts.refused };
  return { log: 'ko download pdf (wages crediting operation)', at, banner: getErrorMessage(failure) };
}

export function useBankAccountWagesCreditingOperatioScreen(numeroPratica: string) {
  const t = useTexts('WagesCreditingOperationComponent', texts);
  const account = useSelector(userSelectors.getBankAccountLightSingle(numeroPratica));
  const [isChoosing, setIsChoosing] = useState(false);
  const [form, setForm] = useState<CreditingForm>();
  useEffect(() => trackState(PAGE), []);

  return {
    t,
    isChoosing,
    form,
    choose: setForm,
    canBegin: !!account,
    begin: () => {
      trackState(PAGE, { step: 'inizio', step_name: texts.choice.title.builtIn, withAction: true });
      setIsChoosing(true);
    },
    passChoice: () => trackState(PAGE, { step: 2, step_name: texts.download.title.builtIn }),
    download: async () => {
      const isOpen = account && form && (await openBankPdf(creditingForm(form, account), reportOf));
      if (!isOpen) throw new StepNotDone();
      trackState(PAGE, {
        step: 'fine',
        step_name: texts.download.title.builtIn,
        overrideConfig: { step_number: 2 },
        withAction: true,
        actionOptions: { dossierNumber: numeroPratica },
      });
      showMessage('success', t.done);
      setForm(undefined);
      setIsChoosing(false);
    },
    toIntro: () => setIsChoosing(false),
    trackingPath: PAGE,
  } as const;
}
