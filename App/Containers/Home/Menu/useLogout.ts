import { useRef, useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { switchTo } from '../../../Services/navigation';
import { closeSessions } from '../../../Services/session';
import { actions, store } from '../../../Store';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';

/**
 * The login appears only after the bank has ended the session. If that fails, the customer stays logged in and sees an
 * error.
 */
async function logOut(): Promise<void> {
  try {
    // A customer who has logged in again meanwhile stays logged in.
    if (!(await closeSessions())) return;
  } catch (error) {
    reportFailure(error, { log: 'Login: Logout error', banner: getErrorMessage(error) });
    return;
  }
  store.dispatch(actions.setLogged(false));
  store.dispatch(actions.setHomeTabSelectedIndex(0));
  switchTo('Login');
}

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
