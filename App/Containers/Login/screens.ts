export { ChangePasswordScreen as ChangePassword } from './ChangePassword/ChangePasswordScreen';
export { EnrollmentPageScreen as EnrollmentPage } from './TokenActivation/EnrollmentPageScreen';
export { LoginScreen as Login } from './Login/LoginScreen';
export { PrivacyScreen } from './Privacy/PrivacyScreen';
export { RivedoTokenCompleteScreen as RivedoTokenComplete } from './TokenDone/RivedoTokenCompleteScreen';
export { RivedoTokenIntroScreen as RivedoTokenIntro } from './TokenIntro/RivedoTokenIntroScreen';
