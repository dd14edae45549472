import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { BankAccountDetailScreen } from './AccountDetail/BankAccountDetailScreen';
import { DepositAccountDetailScreen } from './AccountDetail/DepositAccountDetailScreen';

export const BankAccountDetail = productScreen(detailPages.BankAccountDetail, BankAccountDetailScreen);
export const DepositAccountDetail = productScreen(detailPages.DepositAccountDetail, DepositAccountDetailScreen);
