export { ChangePasswordScreen as ChangePassword } from './ChangePassword/ChangePasswordScreen';
export { EnrollmentPageScreen as EnrollmentPage } from './Enrollment/EnrollmentPageScreen';
export { LoginScreen as Login } from './Login/LoginScreen';
export { PrivacyScreen } from './Privacy/PrivacyScreen';
export { RivedoTokenCompleteScreen as RivedoTokenComplete } from './RivedoTokenComplete/RivedoTokenCompleteScreen';
export { RivedoTokenIntroScreen as RivedoTokenIntro } from './RivedoTokenIntro/RivedoTokenIntroScreen';
