import { HtmlText } from './HtmlText';

export const useHtmlText = (): typeof HtmlText | undefined => HtmlText;
