import { lazyScreen } from '../../../Components/LazyScreen';
import type { PinRequestConfirmationParams } from './PinRequestConfirmationScreen';

declare module '../../../Services/navigation' {
  interface Routes {
    PinRequestConfirmation: PinRequestConfirmationParams;
  }
}

export const cardDrawerRoutes = {
  Auth: {
    PinRequestConfirmation: lazyScreen(() =>
      import('./PinRequestConfirmationScreen').then((file) => file.PinRequestConfirmationScreen),
    ),
  },
};
