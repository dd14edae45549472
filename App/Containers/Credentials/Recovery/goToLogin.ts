import { navigate, showLogin } from '../../../Services/navigation';
import { abandonSessions } from '../../../Services/session';
import { store } from '../../../Store';

/** Whoever has come here from inside, by the link from the e-mail, logs in anew. */
export async function goToLogin(): Promise<void> {
  if (!store.getState().user.logged) return navigate('Login');
  await abandonSessions();
  showLogin();
}
