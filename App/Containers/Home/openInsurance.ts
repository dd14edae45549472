import { goToMenuTab } from '../../Services/homeTabs';
import type { GenericProduct, InsuranceType } from '../Products/genericProducts';

/**
 * Opens the insurances tab at this insurance. Insurances of type "ASS" are identified by two codes, not by a dossier
 * number.
 */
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
