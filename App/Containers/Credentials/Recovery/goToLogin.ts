import { currentNavigator, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { logInAgain } from '../../../Services/session';

/** Opens the login. Customers who followed the e-mail's link while logged in are logged out first. */
export function goToLogin(): void {
  if (currentNavigator() === 'Auth') logInAgain();
  // Don't keep this screen below the login: "Recupera i miei dati" would return to it, and to its expired link.
  else navigateBackOnSpecificScreen('Login', {});
}
