import { lazyScreens } from '../../Components/LazyScreen';
import type { Biometrics as BiometricKind } from '../../Models/device';
import type { RecoveryParams } from './Recovery/RecoveryScreen';

declare module '../../Services/navigation' {
  interface Routes {
    Signup: undefined;
    Recovery: RecoveryParams | undefined;
    Biometrics: { biodataType: BiometricKind | null };
    BiometricsEnrollment: { biodataType: BiometricKind | null };
  }
}

const { Signup, Recovery, Biometrics } = lazyScreens(() => import('./screens'), ['Signup', 'Recovery', 'Biometrics']);

export const credentialRoutes = {
  Login: { Signup, Recovery, Biometrics },
  Token: { BiometricsEnrollment: Biometrics },
  // The link in the recovery e-mail also works while the customer is logged in.
  Auth: { Recovery },
};
