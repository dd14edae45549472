import { navigate } from '../../../Services/navigation';
import { logInAgain } from '../../../Services/session';
import { store } from '../../../Store';

/** Opens the login. Customers who followed the e-mail's link while logged in are logged out first. */
export function goToLogin(): void {
  if (store.getState().user.logged) logInAgain();
  else navigate('Login');
}
