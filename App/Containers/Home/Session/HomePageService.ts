import type { ChannelResponse } from '../../../Models/bank';
import type { AccountOwner, DisabledServices, Lead, LeadDetails } from '../../../Models/customer';
import type { BankAccount, BankAccountDetail } from '../../../Models/products';
import { callChannelPlainService, callCmsService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';
import { createGUID } from '../../../Utils/identifiers';

const accountInfo = monitor('HB_CONTO_CORRENTE', 'info_servizi');

interface References {
  customerData?: { banks?: { holder?: string }[] };
  customerProductsLight?: { bankAccountLight?: Pick<BankAccount, 'iban' | 'bic'>[] }[];
}

/** The customer's banks, and the BIC codes of the accounts. */
export const bankAccountDetails = () => callChannelPlainService<References>('GET', 'GetBankAccountDetails');

/** The owner of an account that the customer manages for somebody else. */
export const dataProc = (dossierNumber?: string) =>
  callChannelPlainService<{ owner?: AccountOwner }>('GET', 'GetDataProc', { query: { dossierNumber } });

export const getBankAccountInfo = (dossierNumber?: string) =>
  callChannelPlainService<{ bankAccountResponse?: { bankAccountDetail?: BankAccountDetail } }>(
    'GET',
    'GetBankAccountInfo',
    {
      query: { accordo: 'CCS', dossierNumber },
      monitoring: accountInfo.first('check_flex'),
    },
  );

/** Promotions for this customer. The answer comes without the envelope that the bank's other services use. */
export async function getCampaignLeads(customerCode: string): Promise<Lead[]> {
  const answer: (ChannelResponse & { campaign?: { leads?: { list?: Lead[] } } }) | undefined =
    await callChannelPlainService('GET', 'CustomerCampaign', {
      query: { customerCode, LeadChannel: '110' },
      headers: {
        DNT: '1',
        Expires: '0',
        international_locale: '1',
        local: 'IT',
        'X-International-Locale': 'it-IT',
        'X-International-tz': 'it-IT',
        Accept: '*/*',
        technicalConversation_conversationId: createGUID(),
        technicalDataCall_callerReference: 'BD-HB',
        technicalDataCall_requestId: createGUID(),
      },
    });
  return answer?.campaign?.leads?.list ?? [];
}

interface LeadPage {
  /** `LeadApp` has the texts for personal loans, `Lead` those for all other promotions. */
  page?: 'Lead' | 'LeadApp';
  brandFolder?: string;
  variant: string;
}

const withoutNulls = (_name: string, value: unknown): unknown =>
  Array.isArray(value) ? value.filter((item) => item !== null) : value;

/** The texts and pictures of promotions. Empty if there is no such page. */
export async function getLeadContents({ page = 'Lead', ...variant }: LeadPage): Promise<LeadDetails[]> {
  const answer = await callCmsService(page, variant);
  if (answer.respInfo.status !== 200) return [];
  const contents = JSON.parse(answer.data, withoutNulls);
  return Array.isArray(contents) ? contents : [];
}

/**
 * The services that the bank has disabled. The answer comes without the envelope that the bank's other services use.
 */
export const getDisabledServices = async (accordo: string): Promise<DisabledServices | undefined> =>
  (await callChannelPlainService('GET', 'DisabledServices', { query: { accordo, channel: 'app' } })) as
    DisabledServices | undefined;
