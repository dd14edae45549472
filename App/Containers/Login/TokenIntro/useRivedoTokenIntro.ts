import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../../Components/useOneAtATime';
import type { TokenOnBank, TokenOnDevice } from '../../../Models/customer';
import { isSdkError } from '../../../Models/sdk';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { writeLog } from '../../../Services/logging';
import { monitor } from '../../../Services/monitoring';
import { navigate, switchTo } from '../../../Services/navigation';
import { leaveForFirstPage } from '../../../Services/session';
import { thisSession } from '../../../Services/thisSession';
import { deleteToken, getTokenSNListWithNickName, tokenOf } from '../../../Services/token';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { tokens } from '../Login/LoginService';
import { openSavedScreen } from '../TokenDone/goOn';
import { planEnrolment } from './planEnrolment';

const enrolment = monitor('HB_TRASV', 'enrollment');

const matches = (registered: TokenOnBank[], onPhone: TokenOnDevice[]) =>
  registered.some(({ rsaInfo }) => onPhone.some(({ nickname }) => nickname && nickname === rsaInfo?.aliasDevice));

/**
 * Deletes this customer's tokens from the phone. Call this only if the bank knows none of them. The tokens of other
 * customers stay.
 */
async function removeStale(onPhone: TokenOnDevice[]): Promise<void> {
  writeLog('DEBUG', 'RivedoTokenIntro: cleanOldToken');
  const { user } = store.getState();
  const stale = onPhone.filter((token) => tokenOf([token], user));
  await Promise.all(stale.map(({ serialNumber }) => deleteToken(serialNumber)));
}

type TokensOnPhone = Awaited<ReturnType<typeof getTokenSNListWithNickName>>;

/** This phone is already a token: opens the screen that required the token, or else the home. */
function goOn(onPhone: TokenOnDevice[]) {
  store.dispatch(actions.setTokenDev(onPhone));
  if (openSavedScreen()) return;
  trackAction('homebanking.login', {}, 'login');
  switchTo('Auth');
}

export interface RivedoTokenIntroParams {
  /** The phone number to which the bank sends the code, if the login has received it. */
  phoneNumber?: string | null;
}

export function useRivedoTokenIntro({ phoneNumber }: RivedoTokenIntroParams = {}) {
  const dispatch = useDispatch();
  const { run } = useOneAtATime();
  const isFocused = useIsFocused();
  const [registered, setRegistered] = useState<TokenOnBank[]>();

  useEffect(() => trackState('areaPubblica.mobiletoken'), []);

  const load = async (): Promise<TokenOnBank[] | undefined> => {
    const isCurrent = thisSession();
    try {
      const list = await tokens(enrolment.first('get_tokens', 'get-tokens'));
      writeLog('DEBUG', 'RivedoTokenIntro: Token list from server', list);
      if (list && isCurrent()) dispatch(actions.setTokenServ(list));
      return list;
    } catch (failure) {
      reportFailure(failure, { log: 'RivedoTokenIntro token get ERROR', banner: ErrorMessages.errAccesso });
      return undefined;
    }
  };

  /**
   * Skips this screen if the phone is already the customer's token: the login also leads here when it couldn't load the
   * list of tokens. Returns to the login if the phone doesn't let the app keep tokens.
   */
  const leaveIfActive = (list: TokenOnBank[], onPhone: TokensOnPhone) => {
    const { isBancario, savedNavigationState } = store.getState().user;
    if (!isBancario && !savedNavigationState) return;
    if (isSdkError(onPhone)) {
      if (onPhone.code !== 'SECURIDLIB_ERR_COPY_PROTECTION') return;
      writeLog('ERROR', "RivedoTokenIntro: the phone's token store belongs to another device, back to the login");
      const mainMessage = "Dai i permessi richiesti e chiudi e riapri l'applicazione";
      showMessage('error', mainMessage);
      leaveForFirstPage();
    } else if (matches(list, onPhone)) {
      writeLog('INFO', '02NL001', 'Disallineamento tra numero cliente Zynera e username RSA');
      goOn(onPhone);
    }
  };
  const loadTokens = useEffectEvent(() => Promise.all([load(), getTokenSNListWithNickName()]));
  const onTokensLoaded = useEffectEvent(leaveIfActive);
  useEffect(() => {
    if (!isFocused) return;
    let isActive = true;
    const isCurrent = thisSession();
    void loadTokens().then(([list, onPhone]) => {
      if (!list || !isActive || !isCurrent()) return;
      setRegistered(list);
      onTokensLoaded(list, onPhone);
    });
    return () => {
      isActive = false;
    };
  }, [isFocused]);

  return {
    activate: async () => {
      const isCurrent = thisSession();
      const list = registered ?? (await run(load));
      if (!list) return;
      const answer = await getTokenSNListWithNickName();
      if (!isCurrent()) return;
      const onPhone = isSdkError(answer) ? [] : answer;
      if (onPhone.length > 0) writeLog('INFO', 'RivedoTokenIntro: getTokensList Found Token');
      if (matches(list, onPhone)) {
        goOn(onPhone);
        return;
      }
      await removeStale(onPhone);
      writeLog('DEBUG', 'RivedoTokenIntro: getExistingToken');
      if (list.length > 2) writeLog('DEBUG', 'RivedoTokenIntro: Token ricevuti dal server > 2');
      const plan = planEnrolment(list, store.getState().user.deviceInfo?.physicalDeviceIdentifier);
      navigate('EnrollmentPage', { ...plan, phoneNumber });
    },
  };
}
