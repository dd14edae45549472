import { useRef, useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { switchTo } from '../../../Services/navigation';
import { closeSessions } from '../../../Services/session';
import { actions, store } from '../../../Store';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';

/** Ends the session at the bank, and only then here: who reads that they are out must be out. */
async function logOut(): Promise<void> {
  try {
    await closeSessions();
  } catch (error) {
    reportFailure(error, { log: 'Login: Logout error', banner: getErrorMessage(error) });
    return;
  }
  store.dispatch(actions.setLogged(false));
  store.dispatch(actions.setHomeTabSelectedIndex(0));
  switchTo('Login');
}

/** The way out, once for however many taps. */
export function useLogout() {
  const [isLoggingOut, setIsLoggingOut] = useState(false);
  const underway = useRef(false);
  const logout = () => {
    if (underway.current) return;
    underway.current = true;
    setIsLoggingOut(true);
    void logOut().then(() => {
      underway.current = false;
      setIsLoggingOut(false);
    });
  };
  return { logout, isLoggingOut };
}
