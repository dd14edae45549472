import { productScreen, productScreens } from '../productPages';
import { CardRateModify } from './CardRateModify';
import { LoanRateModify } from './LoanRateModify';
import { cardRatePages, loanRatePage } from './ratePages';

export const screens = {
  ...productScreens(cardRatePages, CardRateModify),
  LoanRateModify: productScreen(loanRatePage, LoanRateModify),
};
