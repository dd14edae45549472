import { productScreens } from '../productPages';
import { printRoutes } from '../routes';
import { PaymentPrint } from './PaymentPrint';
import { printPages } from './printPages';

export const screens = productScreens(printRoutes, printPages, PaymentPrint);
