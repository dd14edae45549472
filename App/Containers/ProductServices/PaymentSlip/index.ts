import { productScreens } from '../productPages';
import { PaymentPrint } from './PaymentPrint';
import { printPages } from './printPages';

export const screens = productScreens(printPages, PaymentPrint);
