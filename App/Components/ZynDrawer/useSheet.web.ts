import { lateModule } from '../lateModule';

const useModule = lateModule(() => import('./Sheet'));

export const useSheet = () => useModule()?.Sheet;
