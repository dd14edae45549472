import type { Lead } from '../../../Models/customer';
import { writeLog } from '../../../Services/logging';
import { actions, store } from '../../../Store';
import { partnerFolder } from '../../../Utils/partners';
import { toPromotion } from '../../Promotions/promotions';
import { dispatchInThisSession } from './dispatchInThisSession';
import { getCampaignLeads, getDisabledServices, getLeadContents } from './HomePageService';

const logAndReturnEmpty =
  (message: string) =>
  (error: unknown): never[] => {
    writeLog('ERROR', message, error);
    return [];
  };

/**
 * Adds the texts to a promotion. Returns an empty list if there are none: the promotion can't be shown without them.
 */
async function describe(lead: Lead, brandFolder?: string): Promise<Lead[]> {
  const { referentialCode: variant, subType } = lead;
  if (!variant) return [];
  const page = subType === 'PP' ? 'LeadApp' : 'Lead';
  const [details] = await getLeadContents({ page, brandFolder, variant }).catch(() => []);
  return details ? [{ ...lead, details }] : [];
}

/** An offer with an object as text, such as `title: {}`, or with a number as legal text makes the home tab fail. */
function isShowable(lead: Lead): boolean {
  try {
    const { linkModalText, ...others } = toPromotion(lead, 0);
    const isText = typeof (linkModalText || '') === 'string';
    return isText && Object.values(others).every((value) => value === null || typeof value !== 'object');
  } catch {
    return false;
  }
}

async function findLeads(customerIdentifier: string, brandFolder?: string): Promise<Lead[]> {
  const [forAll, own] = await Promise.all([
    getLeadContents({ brandFolder, variant: 'norefs' }).catch(logAndReturnEmpty('ko get leads noRefs')),
    getCampaignLeads(customerIdentifier).catch(logAndReturnEmpty('ko get leads')),
  ]);
  const described = await Promise.all(own.map((lead) => describe(lead, brandFolder)));
  return [...forAll.map((details) => ({ details })), ...described.flat()].filter(isShowable);
}

/** Loads the promotions, and which services are disabled. The home works without them: failures are only logged. */
export function loadOffersAndServices(): void {
  const { customerIdentifier, agreement } = store.getState().user;
  const dispatch = dispatchInThisSession();
  void findLeads(customerIdentifier, partnerFolder(agreement)).then((leads) => dispatch(actions.setLeads(leads)));
  if (!agreement) return;
  getDisabledServices(agreement)
    .then((services) => services && dispatch(actions.setDisabledServices(services)))
    .catch((error) => writeLog('ERROR', 'ko get disabled services', error));
}
