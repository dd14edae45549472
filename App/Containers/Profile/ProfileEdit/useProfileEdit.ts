import { createContext, useContext, useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import { useOperationGate } from '../../../Components/useOperationGate';
import { leavePage } from '../../../Components/InfoPage';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { goToMenuTab } from '../../../Services/homeTabs';
import { trackPushEvent } from '../../../Services/pushEvents';
import { useRead } from '../../../Services/reads';
import type { Read } from '../../../Services/reads';
import { trackAction, trackState } from '../../../Services/tracking';
import { store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { fromContent } from '../../../Utils/contentText';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { checkRegisterRSA } from '../../../Utils/productLookup';
import { useSnapshot } from '../useSnapshot';
import { getPersonalData } from './personalData';
import type { PersonalData, Profile } from './personalData';
import { analyticsTextFor, messageFor } from './problems';
import type { ProfileEdit } from './profileEdit';
import { texts } from './texts';
import { PROFILE, profileChange, readProfile } from './UserProfileEditService';

/**
 * Whether the customer is editing, and how to tell `WithProfile` that they start or stop. During an edit `WithProfile`
 * ignores reloaded data. Also true until the customer first stops.
 */
export const ChangingContext = createContext<[isChanging: boolean, setIsChanging: (isChanging: boolean) => void]>([
  true,
  () => {},
]);

export const useProfileToEdit = (isChanging: boolean): Read<Profile> =>
  useSnapshot(
    useRead(PROFILE, () => readProfile(), {
      onFail: (failure) => reportFailure(failure, { log: 'UserProfileEdit: getAllProfile' }),
    }),
    isChanging,
  );

/**
 * True if the customer has to activate a token before an edit. Customers who come back from the activation without a
 * token see the introduction again.
 */
function needsToken(): boolean {
  const state = store.getState();
  return checkRegisterRSA(userSelectors.getBDNdgKRT(state), userSelectors.getRevolvingAccountLight(state));
}

interface Options {
  /** True if the screen shows the stored data before the form. */
  hasIntroduction?: boolean;
  /** Set when customers come back with a new token: they have already seen the introduction, so skip it. */
  startPage?: 'edit';
}

export const useProfileEdit = (
  edit: ProfileEdit,
  profile: Profile,
  { hasIntroduction = false, startPage }: Options = {},
) => {
  const { page: trackingPath, startName, endName = 'Hai effettuato la modifica', log, service, steps } = edit;
  const t = useTexts(edit.content, {
    summary: fromContent(edit.places.summary, texts.summary),
    confirmation: {
      title: fromContent(edit.places.end, texts.confirmation.title),
      text: fromContent(edit.places.end, texts.confirmation.text, 'subtitle'),
    },
  });
  const isBancario = useSelector(userSelectors.getIsBancario);
  const [isChanging, setIsChanging] = useContext(ChangingContext);
  // Another form may have changed other data while this one was covered. If the answer to that change got lost, the data
  // has to be loaded again. After a lost answer to this form's own change, the form can be sent again at once.
  const read = useRead(PROFILE, readProfile, { staysFresh: true });
  const [isOwnAnswerLost, setIsOwnAnswerLost] = useState(false);
  const latest = read.data ?? (isOwnAnswerLost ? profile : undefined);
  const [page, setPage] = useState<'intro' | 'edit' | 'confirmation'>(() =>
    hasIntroduction && !(startPage === 'edit' && isChanging && !needsToken()) ? 'intro' : 'edit',
  );
  const gate = useOperationGate({ token: 'partnerBank', at: { page: trackingPath, step_name: startName, log } });

  const trackStart = () => {
    const overrideConfig = edit.tracksLess ? undefined : { product_name: 'profilo' };
    trackState(trackingPath, { step: 'inizio', step_name: startName, overrideConfig, withAction: true });
  };
  useEffect(() => {
    if (hasIntroduction) trackState(trackingPath);
    else trackStart();
    // oxlint-disable-next-line react/exhaustive-deps -- once, as the screen opens
  }, []);

  const { perform } = useOperation(profileChange, {
    messageFor: (problem) => messageFor(edit, problem),
    onDone: () => {
      trackState(trackingPath, { step: 'fine', step_name: endName });
      const overrideConfig = {
        product_name: 'profilo',
        service_name: service,
        step_name: 'Hai effettuato la modifica',
        step_number: steps,
        process_esit: 'ok',
      };
      trackAction(trackingPath, { overrideConfig }, 'fine_richieste_ac');
      trackPushEvent('modifica-anagr', { TYPE: service });
      setPage('confirmation');
    },
    onProblem: (problem) => {
      if (problem.kind === 'unknown') setIsOwnAnswerLost(true);
      const isPrepared = problem.kind !== 'unprepared';
      const summary = { step_number: steps, step_name: texts.summary };
      const place = isPrepared ? summary : (edit.preparation ?? summary);
      reportFailure(problem.failure, {
        log: `${log}: ${isPrepared ? 'executeEdit' : 'prepareEdit'}`,
        at: isPrepared || !edit.tracksLess ? { page: trackingPath, ...place } : undefined,
        message: analyticsTextFor(edit, problem),
      });
    },
  });

  return {
    edit,
    t,
    page,
    isBancario,
    drawers: gate.drawers,
    /** Opens the form. `fill` sets the form to the stored data. */
    begin: (fill: () => void) =>
      gate.enter([{ route: 'UserProfileData' }, { route: edit.route, params: { page: 'edit' } }], () => {
        fill();
        setIsChanging(true);
        setPage('edit');
        trackStart();
      }),
    /**
     * Returns to the introduction, or closes a screen without one. The introduction shows the bank's current data, even
     * after a change with an unknown outcome.
     */
    leave: () => {
      if (!hasIntroduction) return leavePage();
      setIsChanging(false);
      setPage('intro');
    },
    trackStep: (step: number, step_name: string) => trackState(trackingPath, { step, step_name }),
    confirm: async (changed: Partial<PersonalData>): Promise<void> => {
      const { reload } = edit;
      if (!latest) {
        showMessage('error', ErrorMessages.errorMessage);
        read.retry();
        throw new StepNotDone();
      }
      return perform({ profile: latest, personalData: { ...getPersonalData(latest), ...changed }, log, reload });
    },
    finish: () => goToMenuTab('PROFILE'),
  } as const;
};

export type RunningEdit = ReturnType<typeof useProfileEdit>;
