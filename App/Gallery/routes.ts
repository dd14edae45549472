import { lazyScreens } from '../Components/LazyScreen';

declare module '../Services/navigation' {
  interface Routes extends Record<DeveloperRoute, undefined> {}
}

const names = ['HomePage', 'MyForm', 'MyPageStep', 'RSAExample'] as const;

type DeveloperRoute = (typeof names)[number];

/** Test screens for developers. No menu leads to them: deep links open them by name, except in production. */
export const developerRoutes = { Auth: lazyScreens(() => import('./screens'), names) };
