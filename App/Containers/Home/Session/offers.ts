import type { Lead } from '../../../Models/customer';
import { writeLog } from '../../../Services/logging';
import { actions, store } from '../../../Store';
import { partnerFolder } from '../../../Utils/partners';
import { forThisCustomer } from './forThisCustomer';
import { getCampaignLeads, getDisabledServices, getLeadContents } from './HomePageService';

const nothingAfter =
  (message: string) =>
  (error: unknown): never[] => {
    writeLog('ERROR', message, error);
    return [];
  };

/** An offer without its texts can't be shown. */
async function describe(lead: Lead, brandFolder?: string): Promise<Lead[]> {
  const { referentialCode: variant, subType } = lead;
  if (!variant) return [];
  const page = subType === 'PP' ? 'LeadApp' : 'Lead';
  const [details] = await getLeadContents({ page, brandFolder, variant }).catch(() => []);
  return details ? [{ ...lead, details }] : [];
}

/** What the bank offers: to everybody first, then to this customer. */
async function findLeads(customerIdentifier: string, brandFolder?: string): Promise<Lead[]> {
  const [forAll, own] = await Promise.all([
    getLeadContents({ brandFolder, variant: 'norefs' }).catch(nothingAfter('ko get leads noRefs')),
    getCampaignLeads(customerIdentifier).catch(nothingAfter('ko get leads')),
  ]);
  const described = await Promise.all(own.map((lead) => describe(lead, brandFolder)));
  return [...forAll.map((details) => ({ details })), ...described.flat()];
}

/** Loads which offers and services are meant for the customer. The home does without them: failures are only logged. */
export function loadOffersAndServices(): void {
  const { customerIdentifier, agreement } = store.getState().user;
  const keep = forThisCustomer();
  void findLeads(customerIdentifier, partnerFolder(agreement)).then((leads) => keep(actions.setLeads(leads)));
  if (!agreement) return;
  getDisabledServices(agreement)
    .then((services) => services && keep(actions.setDisabledServices(services)))
    .catch((error) => writeLog('ERROR', 'ko get disabled services', error));
}
