import { productScreens } from '../productPages';
import { RepaymentModify } from './RepaymentModify';
import { repaymentModifyPages } from './repaymentPages';

export const screens = productScreens(repaymentModifyPages, RepaymentModify);
