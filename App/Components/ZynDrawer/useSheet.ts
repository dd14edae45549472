import { Sheet } from './Sheet';

export const useSheet = (): typeof Sheet | undefined => Sheet;
