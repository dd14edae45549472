import { navigate, showLogin } from '../../../Services/navigation';
import { abandonSessions } from '../../../Services/session';
import { store } from '../../../Store';

/** Opens the login. Customers who followed the e-mail's link while logged in are logged out first. */
export async function goToLogin(): Promise<void> {
  if (!store.getState().user.logged) return navigate('Login');
  await abandonSessions();
  showLogin();
}
