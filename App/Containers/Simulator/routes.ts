import { lazyScreens } from '../../Components/LazyScreen';

declare module '../../Services/navigation' {
  interface Routes {
    SimulatorePPPromoScreen: undefined;
    SimulatorePP: undefined;
  }
}

const screens = lazyScreens(() => import('./screens'), ['SimulatorePPPromoScreen', 'SimulatorePP']);

/** The simulator's screens are also available before the login. */
export const simulatorRoutes = { Login: screens, Auth: screens };
