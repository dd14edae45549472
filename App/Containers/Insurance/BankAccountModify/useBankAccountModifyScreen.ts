import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { isBankFailure } from '../../../Models/bank';
import { cmsText, useCms } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { useRead } from '../../../Services/reads';
import { trackAction, trackState, useTrackingSelectedDossierNumber } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isZyneraAccount } from '../../../Utils/validation';
import { useOwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { useCurrentPolicy, usePolicy } from '../usePolicy';
import type { CurrentPolicy } from '../usePolicy';
import { accountChange, findIban, readIban } from './BankAccountModifyService';
import { texts } from './texts';

const page: PageName = 'homebanking.prodotti.polizzeLibere.gestisciCcCollegato';

const { problems } = texts;

/** The content document's texts, before the built-in ones. */
function useTexts() {
  const [first, second, third] = useCms('BankAccountModify');
  return {
    choice: cmsText(first?.title, texts.step1.title),
    howTo: cmsText(first?.subtitle, texts.step1.howTo),
    howToText: cmsText(first?.text, texts.step1.howToModal.text),
    recap: cmsText(second?.title, texts.step2.title),
    done: cmsText(third?.title, texts.confirmation.text),
  };
}

const codeOf = (failure: unknown) => (isBankFailure(failure) ? failure.code : undefined);

const refusals: Record<string, string | undefined> = { G001: problems.wrongIban, CHNVE001: problems.update };

function unprepared({ failure, code, description }: Problem): string {
  // The bank gives its own silence no name.
  const isMute = isBankFailure(failure) && failure.errors.length > 0 && !code && !description;
  if (code === 'GR0001' || isMute) return problems.timeout;
  return code === '555030' ? problems.outOfService : description || problems.generic;
}

/** The bank wants to be asked about the account that pays now, before another takes its place. */
function useOpening(current: CurrentPolicy | null | undefined, step_name: string): void {
  const at = { page, step_number: 1, step_name };
  const { dossierNumber, referenceIban } = current?.policy ?? {};
  const options = { waits: !current };
  useRead(['ondevaPayingIban', dossierNumber], () => readIban(referenceIban ?? ''), {
    ...options,
    onFail: (failure) => reportFailure(failure, { log: 'readIban error', at }),
  });
  useRead(['ondevaKnownIbans', dossierNumber], async () => current && findIban(current), {
    ...options,
    onFail: (failure) => reportFailure(failure, { log: 'findIban error', at, banner: problems.generic }),
  });
}

/** Another account is to pay the policy's premium. */
export function useBankAccountModifyScreen(dossierNumber?: string) {
  const titles = useTexts();
  const { policy } = usePolicy(dossierNumber);
  const current = useCurrentPolicy(dossierNumber);
  const signs = useSelector(userSelectors.getIsBancario);
  const accounts = useSelector(userSelectors.getBankAccountLight);
  const payingIban = policy?.referenceIban;
  const choice = useOwnOrOtherAccount(
    accounts.flatMap(({ iban }) => (iban && isZyneraAccount(iban) && iban !== payingIban ? iban : [])),
  );
  const [problem, setProblem] = useState<string>();
  /** The bank has done it, or will tell later. */
  const [end, setEnd] = useState<'done' | 'pending'>();

  useOpening(current.data, titles.choice);
  useTrackingSelectedDossierNumber(dossierNumber);
  useEffect(() => {
    const actionOptions = { dossierNumber };
    trackState(page, { step: 'inizio', step_name: texts.step1.title, withAction: true, actionOptions });
  }, [dossierNumber]);

  function finish(outcome: 'done' | 'pending'): void {
    setEnd(outcome);
    trackState(page, { step: 'fine', step_name: outcome === 'done' ? titles.done : texts.confirmation.text2 });
    const overrideConfig = {
      product_name: 'polizza_libera',
      service_name: 'gestisci_cc_collegato',
      step_name: 'riepilogo',
      step_number: 2,
      process_esit: outcome === 'done' ? 'ok' : 'ko',
    };
    trackAction(page, { dossierNumber: policy?.dossierNumber, overrideConfig }, 'fine_richieste_ac');
  }

  const { perform } = useOperation(accountChange, {
    messageFor: (met) => {
      switch (met.kind) {
        case 'unprepared':
          return unprepared(met);
        case 'wrongProof':
          return signs ? problems.wrongPassword : problems.wrongCode;
        case 'refused':
          return met.description || problems.generic;
        case 'unknown':
          return null;
        default:
          return undefined;
      }
    },
    onDone: () => finish('done'),
    onProblem: ({ kind, failure, message }) => {
      reportFailure(failure, {
        log: kind === 'unprepared' ? 'prepareOTP error' : 'updateIban error',
        at: kind === 'wrongProof' ? undefined : { page, step_number: 2, step_name: titles.recap },
        message,
      });
      if (kind === 'unknown') finish('pending');
    },
  });

  return {
    titles,
    payingIban,
    current,
    choice: {
      ...choice,
      type: (iban: string) => {
        setProblem(undefined);
        choice.type(iban);
      },
    },
    problem,
    signs,
    end,
    page,

    /** The bank has its say before the customer goes on. */
    async check(): Promise<void> {
      const answer = await withLoader(readIban(choice.iban)).catch((failure: unknown) => {
        const code = codeOf(failure) ?? '';
        const banner = refusals[code] ?? problems.outOfService;
        if (code === 'G001') setProblem(banner);
        const at = { page, step_number: 1, step_name: titles.choice };
        reportFailure(failure, { log: 'readIban error', at, banner, message: banner });
      });
      // It has said no, or the session has expired.
      if (answer === undefined) throw new StepNotDone();
      trackState(page, { step: 2, step_name: titles.recap });
    },

    async confirm(): Promise<void> {
      if (!current.data) throw new StepNotDone();
      await perform({ ...current.data, iban: choice.iban });
    },
  };
}
