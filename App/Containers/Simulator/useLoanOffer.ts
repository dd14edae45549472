import type { Lead } from '../../Models/customer';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';

export function useLoanOffer(): Lead | undefined {
  const leads = useSelector(userSelectors.getLeads);
  return leads.find(({ subType }) => subType === 'PP');
}
