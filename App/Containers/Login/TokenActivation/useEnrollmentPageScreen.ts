import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useBackKey, useBackNavigation } from '../../../Components/useBackNavigation';
import { useOneAtATime } from '../../../Components/useOneAtATime';
import type { TokenOnBank } from '../../../Models/customer';
import { isSdkError } from '../../../Models/sdk';
import { showMessage } from '../../../Services/feedback';
import { writeLog } from '../../../Services/logging';
import { navigate, navigateAndReset } from '../../../Services/navigation';
import { leaveForFirstPage } from '../../../Services/session';
import { thisSession } from '../../../Services/thisSession';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { activateToken, findToken, prepareToken, resendCode } from './EnrollmentService';
import type { NewToken } from './EnrollmentService';
import { installToken } from './installToken';
import {
  explainActivation,
  explainPreparation,
  explainResend,
  isBlocked,
  isCodeRefused,
  isNameTaken,
} from './refusals';

export interface EnrollmentParams {
  /** The customer already has several tokens, so the new token replaces one of them. */
  shouldChangeToken?: boolean;
  /** The existing token of this phone, which the new one replaces. */
  tokenToChange?: TokenOnBank;
  /** The phone number to which the bank sends the code, if the login has received it. */
  phoneNumber?: string | null;
}

type Step =
  /** The customer chooses which token to replace. */
  { ask: 'token' } | { ask: 'name' } | { ask: 'code'; token: NewToken; serialNumber: string };

type CodeStep = Extract<Step, { ask: 'code' }>;

/** The steps' numbers in analytics and in the progress bar. */
const stepNumbers: Record<Step['ask'], number> = { token: 1, name: 2, code: 3 };

const CAROUSEL = 'Torna al carosello';

export function useEnrollmentPageScreen({
  shouldChangeToken = false,
  tokenToChange,
  phoneNumber,
}: EnrollmentParams = {}) {
  const dispatch = useDispatch();
  const { run, isBusy } = useOneAtATime();
  // For customers who come from inside the app instead of the login, the store has the phone number.
  const contact = useSelector(userSelectors.getPersonaBDOfficialCellPhone);
  const isChoiceDue = shouldChangeToken && !tokenToChange;
  const [step, setStep] = useState<Step>({ ask: isChoiceDue ? 'token' : 'name' });
  const [replaced, setReplaced] = useState(tokenToChange);
  /** The customer's name for this phone. Stays filled in when the customer goes back from the SMS code. */
  const [phoneName, setPhoneName] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  /** The serial number of a token that the bank has activated, or may have, but that the phone hasn't saved. */
  const [unsavedToken, setUnsavedToken] = useState<string>();
  const [drawer, setDrawer] = useState<'replacement' | 'blocked'>();

  const logReplacedToken = useEffectEvent(() => {
    writeLog('WARNING', 'EnrollmentPage tokenToChange');
    if (!tokenToChange) return;
    writeLog('WARNING', 'EnrollmentPage tokenToChange index', store.getState().user.tokenServ.indexOf(tokenToChange));
  });
  useEffect(() => logReplacedToken(), []);

  const { ask } = step;
  useEffect(() => trackState('areaPubblica.mobiletoken', { step: stepNumbers[ask] }), [ask]);

  const attempt = <Result>(work: () => Promise<Result>) => {
    dispatch(actions.closeFeedback());
    return run(work);
  };

  const goBack = () => {
    if (isBusy()) return;
    if (ask === 'code') setStep({ ask: 'name' });
    else if (ask === 'name' && isChoiceDue) setStep({ ask: 'token' });
    else navigateAndReset('RivedoTokenIntro', { phoneNumber });
  };
  useBackKey(() => {
    goBack();
    return true;
  });
  // On the first step, the back swipe may close the screen: that leads to the introduction, too.
  useBackNavigation(ask === 'code' || (ask === 'name' && isChoiceDue) ? goBack : undefined);

  const backTexts: Record<Step['ask'], string> = {
    token: CAROUSEL,
    name: shouldChangeToken ? 'Sostituisci Token' : CAROUSEL,
    code: 'Nome mobile token',
  };

  return {
    step,
    phoneNumber: phoneNumber ?? contact?.value,
    title: shouldChangeToken ? 'Sostituisci token' : 'Rivedo token',
    backText: backTexts[ask],
    steps: isChoiceDue ? 3 : 2,
    progress: stepNumbers[ask] - (isChoiceDue ? 0.5 : 1.5),
    replaced,
    choose: setReplaced,
    confirmChoice: () => setStep({ ask: 'name' }),
    phoneName,
    /** Returns an error for the form's field if the name is taken, otherwise undefined. */
    submitName: (name: string) =>
      attempt(async () => {
        setPhoneName(name);
        try {
          const token = { name, replaced: (unsavedToken && (await findToken(unsavedToken))) || replaced };
          const serialNumber = await prepareToken(token);
          if (serialNumber) setStep({ ask: 'code', token, serialNumber });
        } catch (failure) {
          writeLog('ERROR', 'EnrollmentPage: addRivedoTokenService error', failure);
          const message = explainPreparation(failure);
          if (isNameTaken(failure)) return { field: 'tokenName', message } as const;
          showMessage('error', message);
        }
        return undefined;
      }),
    /** Returns an error message if the bank has refused the code. */
    submitCode: ({ token, serialNumber }: CodeStep, code: string) =>
      attempt(async () => {
        writeLog('WARNING', 'EnrollmentPage: addRivedoTokenOTP');
        const isCurrent = thisSession();
        try {
          const file = await activateToken(token, serialNumber, code);
          const outcome = file && (await installToken(file));
          // Another customer may have logged in meanwhile, who still has to activate a token.
          if (!isCurrent()) return undefined;
          if (outcome === 'installed') navigate('RivedoTokenComplete', { tokenName: token.name });
          if (outcome !== 'locked') return undefined;
          writeLog('ERROR', 'rsa clearAll SECURIDLIB_ERR_FAILURE, navigate to login');
          showMessage('error', "Chiudi e riapri l'app e dai i permessi richiesti");
          leaveForFirstPage();
        } catch (failure) {
          writeLog('ERROR', 'EnrollmentPage: Errore creazione token', failure);
          if (isBlocked(failure)) return void setDrawer('blocked');
          setHasFailed(true);
          const problem = explainActivation(failure);
          if (isCodeRefused(failure)) return problem;
          showMessage('error', problem);
          // The bank may count the unsaved token as active. The next new token then replaces that token.
          setUnsavedToken(serialNumber);
          // The phone couldn't save the token, and the code is used up.
          if (isSdkError(failure)) setStep({ ask: 'name' });
        }
        return undefined;
      }),
    canResend: hasFailed,
    resend: ({ serialNumber }: CodeStep) =>
      attempt(async () => {
        try {
          const outcome = await resendCode(serialNumber);
          const refusal = explainResend(outcome);
          if (refusal) showMessage('error', refusal);
          else if (outcome) writeLog('DEBUG', 'EnrollmentPageScreen : resendTokens SUCCESS');
        } catch (failure) {
          writeLog('ERROR', 'ko resend tokens', failure);
          showMessage('error', explainPreparation(failure));
        }
      }),
    goBack,
    drawer,
    openReplacement: () => setDrawer('replacement'),
    closeDrawer: () => setDrawer(undefined),
  };
}
