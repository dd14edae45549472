import { lazyScreens } from '../../Components/LazyScreen';

declare module '../../Services/navigation' {
  interface Routes {
    SimulatorePPPromoScreen: undefined;
    SimulatorePP: undefined;
  }
}

const screens = lazyScreens(() => import('./screens'), ['SimulatorePPPromoScreen', 'SimulatorePP']);

/** Before the login as well: visitors can work out what a loan would cost. */
export const simulatorRoutes = { Login: screens, Auth: screens };
