import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import type { Biometrics } from '../../../Models/device';
import { secureSet } from '../../../Services/credentials';
import { showMessage } from '../../../Services/feedback';
import { switchTo } from '../../../Services/navigation';
import { trackAction, trackState } from '../../../Services/tracking';
import { actions } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';

const PAGE = 'areaPubblica.biometrics';

export function useBiometricsScreen(biodataType: Biometrics | null) {
  const dispatch = useDispatch();
  const [isEnabled, setIsEnabled] = useState(false);

  useEffect(() => trackState(PAGE, { step: 'inizio' }), []);

  const enterHome = () => {
    trackState(PAGE, { step: 'fine' });
    trackAction(PAGE, {}, 'login');
    switchTo('Auth');
  };

  /** Turns biometrics off until the app restarts. At the next login after that, the app asks the customer again. */
  const refuse = () => {
    dispatch(actions.setBiometrics(null));
    enterHome();
  };

  const enable = async () => {
    if (await secureSet('fingerprintEnabled', 'enabled')) {
      dispatch(actions.setBiometrics(biodataType));
      setIsEnabled(true);
    } else {
      showMessage('error', ErrorMessages.errorMessage);
    }
  };

  // The customer is already logged in, so going back opens the home. Without an answer, it counts as a refusal.
  useBackNavigation(isEnabled ? enterHome : refuse);

  return { isEnabled, enable, refuse, enterHome };
}
