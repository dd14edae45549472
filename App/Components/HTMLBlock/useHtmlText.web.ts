import { lateModule } from '../lateModule';

const useModule = lateModule(() => import('./HtmlText'));

export const useHtmlText = () => useModule()?.HtmlText;
