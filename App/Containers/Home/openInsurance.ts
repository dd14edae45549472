import { goToMenuTab } from '../../Services/homeTabs';
import type { GenericProduct, InsuranceType } from '../Products/genericProducts';

/** Brings an insurance forward in its tab. Those that come with no other product go by two codes. */
export function openInsurance(insurance: GenericProduct<InsuranceType | 'REQUEST_IN_PROGRESS'>): void {
  if (insurance.type === 'ASS') {
    const { procedureCode, insuranceCode } = insurance.product;
    goToMenuTab('INSURANCES', { procedureCode, insuranceCode });
  } else if (insurance.type === 'POLIZ_LIB') {
    goToMenuTab('INSURANCES', { dossierNumber: insurance.product.dossierNumber });
  } else {
    goToMenuTab('INSURANCES');
  }
}
