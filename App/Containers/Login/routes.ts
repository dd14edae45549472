import { lazyScreens } from '../../Components/LazyScreen';
import type { LoginParams } from './Login/useLoginScreen';
import { PreloginScreen } from './Prelogin/PreloginScreen';
import type { EnrollmentParams } from './TokenActivation/useEnrollmentPageScreen';
import type { RivedoTokenIntroParams } from './TokenIntro/useRivedoTokenIntro';

declare module '../../Services/navigation' {
  interface Routes {
    Prelogin: undefined;
    Login: LoginParams | undefined;
    PrivacyScreen: undefined;
    RivedoTokenIntro: RivedoTokenIntroParams | undefined;
    EnrollmentPage: EnrollmentParams | undefined;
    RivedoTokenComplete: { tokenName: string };
    ChangePassword: undefined;
  }
}

const screens = () => import('./screens');

export const loginRoutes = {
  Login: {
    // The start page is part of the first download, so that it shows without waiting for another one.
    Prelogin: PreloginScreen,
    ...lazyScreens(screens, ['Login', 'PrivacyScreen']),
  },
  Token: lazyScreens(screens, ['RivedoTokenIntro', 'EnrollmentPage', 'RivedoTokenComplete']),
  Auth: lazyScreens(screens, ['ChangePassword']),
};
