import { navigate, showLogin } from '../../../Services/navigation';
import { abandonSessions } from '../../../Services/session';
import { store } from '../../../Store';

/** Opens the login. Customers who followed the e-mail's link while logged in are logged out first. */
export function goToLogin(): void {
  if (!store.getState().user.logged) return navigate('Login');
  void abandonSessions();
  showLogin();
}
