import type { Lead } from '../../Models/customer';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

/** The loan that the bank offers to this customer in particular. */
export function useLoanOffer(): Lead | undefined {
  const leads = useSelector(userSelectors.getLeads);
  return leads.find(({ subType }) => subType === 'PP');
}
