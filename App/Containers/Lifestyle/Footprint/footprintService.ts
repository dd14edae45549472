import type { ChannelResponse } from '../../../Models/bank';
import { callChannelPlainService, callChannelRaw } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import { dataOf } from '../../../Services/reads';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';

const CARBONFP = 'CARBONFP';

/** One of the services that a customer can switch on. It goes back to the bank whole, whatever else it holds. */
export interface CustomerService {
  serviceCode?: string;
  /** 94: on. */
  state?: number | string;
  subscriptionDate?: number | null;
  unsubscriptionDate?: number | null;
}

/** The card that pays, by its enciphered identifiers. */
export interface PayingCard {
  dossierNumber: string;
  cardId: string;
}

interface Emission {
  carbonId?: string | number;
  transactionDesc?: string;
  /** "2025-03-31" */
  insertDate?: string;
  transactionAmount?: number | string;
  /** Kilograms of CO₂. */
  emission?: number | string;
}

/** From the first moment of one day to that of another. */
export interface Period {
  startDate: number;
  endDate: number;
}

/** What the bank knows of the customer's estimate. Here and below nothing comes back when the session has expired. */
export async function findFootprintService(dossierNumber: string): Promise<CustomerService | undefined> {
  const found = dataOf(
    await callChannelPlainService<{ customerService?: CustomerService[] }>('GET', 'Services', {
      query: { dossierNumber, serviceCode: CARBONFP },
    }),
  );
  if (found === undefined) return undefined;
  return found?.customerService?.find(({ serviceCode }) => serviceCode === CARBONFP) ?? { serviceCode: CARBONFP };
}

interface ServiceUpdate {
  dossierNumber: string;
  customerService: CustomerService;
  enableFlag: boolean;
  ndg?: string | null;
}

export const updateCustomerServices = ({ ndg, ...update }: ServiceUpdate) =>
  callChannelPlainService('PUT', 'Services', {
    pathParts: [CARBONFP],
    body: {
      ...update,
      operator: { branchId: '5', principal: '', foVe: '' },
      customer: { ndg: ndg || '00000000' },
      ...getDeviceRequestData(deviceRecord()),
    },
  });

interface EmissionPage {
  purchases: Emission[];
  pages: number;
}

/** The latest first, ten at a time; pages count from 1. */
export async function findEmissions(
  { dossierNumber, cardId }: PayingCard,
  period: Period,
  currentPage: number,
): Promise<EmissionPage | undefined> {
  const found = dataOf(
    await callChannelPlainService<{
      co2EmissionsList?: { pagination?: { totalPages?: string }[]; list?: Emission[] };
    }>('GET', 'Emissions', {
      query: { dossierNumber, sortBy: '-insertDate', cardId, limit: 10, currentPage, ...period },
    }),
  );
  if (found === undefined) return undefined;
  const { list = [], pagination } = found?.co2EmissionsList ?? {};
  return { purchases: list, pages: Number(pagination?.[0]?.totalPages ?? 0) };
}

/** Kilograms of CO₂. */
export async function getTotalEmissions(
  { dossierNumber, cardId }: PayingCard,
  period: Period,
): Promise<number | undefined> {
  const found = dataOf(
    await callChannelPlainService<{ aggregatedDataList?: { sumCo2Emissions?: number | string }[] }>(
      'GET',
      'GetTotalEmissions',
      { query: { dossierNumber, cardId, ...period } },
    ),
  );
  return found === undefined ? undefined : Number(found?.aggregatedDataList?.[0]?.sumCo2Emissions ?? 0);
}

/** Whether the customer has an account with the partner for a sustainable life. This service has no envelope. */
export async function checkAWorldSignup(ndg: string): Promise<boolean | undefined> {
  const answer: (ChannelResponse & { exists?: boolean }) | undefined = await callChannelPlainService(
    'GET',
    'AWorldSignupCheck',
    { pathParts: [ndg] },
  );
  return answer && !!answer.exists;
}

/** What opens the partner's door, once. Undefined when the bank gives none. */
export async function generateJWT(first_name: string, last_name: string, email: string): Promise<string | undefined> {
  const { respInfo } = await callChannelRaw('POST', 'AWorldJWT', { body: { first_name, last_name, email } });
  return respInfo.headers.aworldjwt?.replace(/^Bearer /, '');
}
