import { lazyScreens } from '../Components/LazyScreen';

declare module '../Services/navigation' {
  interface Routes extends Record<DeveloperRoute, undefined> {}
}

const names = ['HomePage', 'MyForm', 'MyPageStep', 'RSAExample'] as const;

type DeveloperRoute = (typeof names)[number];

/** For developers, in the running app. Only their names lead there, and in production not even those. */
export const developerRoutes = { Auth: lazyScreens(() => import('./screens'), names) };
