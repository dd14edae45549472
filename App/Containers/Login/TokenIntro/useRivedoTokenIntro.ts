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
import { deleteToken, getTokenSNListWithNickName, tokenOf } from '../../../Services/token';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { tokens } from '../Login/LoginService';
import { comeBack } from '../TokenDone/goOn';
import { planEnrolment } from './planEnrolment';

const enrolment = monitor('HB_TRASV', 'enrollment');

const matches = (registered: TokenOnBank[], onPhone: TokenOnDevice[]) =>
  registered.some(({ rsaInfo }) => onPhone.some(({ nickname }) => nickname && nickname === rsaInfo?.aliasDevice));

/** Tokens of this customer that the bank knows nothing of sign nothing. Those of other customers stay. */
async function removeStale(onPhone: TokenOnDevice[]): Promise<void> {
  writeLog('DEBUG', 'RivedoTokenIntro: cleanOldToken');
  const { user } = store.getState();
  const stale = onPhone.filter((token) => tokenOf([token], user));
  await Promise.all(stale.map(({ serialNumber }) => deleteToken(serialNumber)));
}

type TokensOnPhone = Awaited<ReturnType<typeof getTokenSNListWithNickName>>;

/** This phone signs already: on to what the customer needs that for, else to the home. */
function goOn(onPhone: TokenOnDevice[]) {
  store.dispatch(actions.setTokenDev(onPhone));
  if (comeBack()) return;
  trackAction('homebanking.login', {}, 'login');
  switchTo('Auth');
}

export interface RivedoTokenIntroParams {
  /** Where the bank sends the code, as far as the login has heard. */
  phoneNumber?: string | null;
}

export function useRivedoTokenIntro({ phoneNumber }: RivedoTokenIntroParams = {}) {
  const dispatch = useDispatch();
  const { run } = useOneAtATime();
  const isFocused = useIsFocused();
  const [registered, setRegistered] = useState<TokenOnBank[]>();

  useEffect(() => trackState('areaPubblica.mobiletoken'), []);

  const load = async (): Promise<TokenOnBank[] | undefined> => {
    try {
      const list = await tokens(enrolment.first('get_tokens', 'get-tokens'));
      writeLog('DEBUG', 'RivedoTokenIntro: Token list from server', list);
      if (list) dispatch(actions.setTokenServ(list));
      return list;
    } catch (failure) {
      reportFailure(failure, { log: 'RivedoTokenIntro token get ERROR', banner: ErrorMessages.errAccesso });
      return undefined;
    }
  };

  /** The login may have missed that this phone signs already: then nothing is left to do here. */
  const skipIfDone = (list: TokenOnBank[], onPhone: TokensOnPhone) => {
    const { isBancario, savedNavigationState } = store.getState().user;
    if (!isBancario && !savedNavigationState) return;
    if (isSdkError(onPhone)) {
      if (onPhone.code !== 'SECURIDLIB_ERR_COPY_PROTECTION') return;
      writeLog('ERROR', "RivedoTokenIntro: the phone's token store belongs to another device, back to the login");
      const mainMessage = "Dai i permessi richiesti e chiudi e riapri l'applicazione";
      showMessage('error', mainMessage);
      switchTo('Login');
    } else if (matches(list, onPhone)) {
      writeLog('INFO', '02NL001', 'Disallineamento tra numero cliente Zynera e username RSA');
      goOn(onPhone);
    }
  };
  const lookUp = useEffectEvent(() => Promise.all([load(), getTokenSNListWithNickName()]));
  const arrive = useEffectEvent(skipIfDone);
  useEffect(() => {
    if (!isFocused) return;
    let isWanted = true;
    void lookUp().then(([list, onPhone]) => {
      if (!list || !isWanted) return;
      setRegistered(list);
      arrive(list, onPhone);
    });
    return () => {
      isWanted = false;
    };
  }, [isFocused]);

  return {
    activate: async () => {
      const list = registered ?? (await run(load));
      if (!list) return;
      const answer = await getTokenSNListWithNickName();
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
