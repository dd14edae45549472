export { PhoneRechargeNewScreen as PhoneRechargeNew } from './NewTopUp/PhoneRechargeNewScreen';
export { PhoneRechargeDetailScreen as PhoneRechargeDetail } from './TopUpDetail/PhoneRechargeDetailScreen';
export { PhoneRechargeIndexScreen as PhoneRechargeIndex } from './TopUpsHome/PhoneRechargeIndexScreen';
export { PhoneRechargeListScreen as PhoneRechargeList } from './TopUpsHome/PhoneRechargeListScreen';
