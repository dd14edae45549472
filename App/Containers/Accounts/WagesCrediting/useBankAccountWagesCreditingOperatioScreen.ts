import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { openBankPdf } from '../../../Services/bankPdf';
import { navigateBack } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { creditingForm } from './creditingForm';
import type { CreditingForm } from './creditingForm';
import { texts } from './texts';

const PAGE = 'homebanking.prodotti.contoCorrente.accreditoStipendioPensione';

export function useBankAccountWagesCreditingOperatioScreen(numeroPratica: string, done: string) {
  const account = useSelector(userSelectors.getBankAccountLightSingle(numeroPratica));
  const [isChoosing, setIsChoosing] = useState(false);
  const [form, setForm] = useState<CreditingForm>();
  useEffect(() => trackState(PAGE), []);

  return {
    isChoosing,
    form,
    choose: setForm,
    canBegin: !!account,
    begin: () => {
      trackState(PAGE, { step: 'inizio', step_name: texts.choice.title, withAction: true });
      setIsChoosing(true);
    },
    passChoice: () => trackState(PAGE, { step: 2, step_name: texts.download.title }),
    download: async () => {
      const isOpen =
        account &&
        form &&
        (await openBankPdf(creditingForm(form, account), {
          log: 'ko savePdf (wages crediting operation)',
          at: { page: PAGE, step_number: 2, step_name: texts.download.title },
          banner: texts.failed,
          message: texts.failed,
        }));
      if (!isOpen) throw new StepNotDone();
      trackState(PAGE, {
        step: 'fine',
        step_name: texts.download.title,
        overrideConfig: { step_number: 2 },
        withAction: true,
        actionOptions: { dossierNumber: numeroPratica },
      });
      store.dispatch(actions.setFeedback({ type: 'success', mainMessage: done }));
      setForm(undefined);
      setIsChoosing(false);
    },
    toIntro: () => setIsChoosing(false),
    back: () => navigateBack(),
    trackingPath: PAGE,
  } as const;
}
