export { DirectChargesDetailScreen as DirectChargesDetail } from './MandateDetail/DirectChargesDetailScreen';
export { DirectDebitsScreen as DirectCharges } from './MandateList/DirectDebitsScreen';
