import { productScreens } from '../productPages';
import { instalmentRoutes } from '../routes';
import { CardRateModify } from './CardRateModify';
import { LoanRateModify } from './LoanRateModify';
import { cardRatePages, loanRatePages } from './ratePages';

export const screens = {
  ...productScreens(instalmentRoutes, cardRatePages, CardRateModify),
  ...productScreens(instalmentRoutes, loanRatePages, LoanRateModify),
};
