import { BankFailure } from '../../../Models/bank';
import type { ChannelResponse } from '../../../Models/bank';
import { callChannelPlainService, callChannelRaw } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';

export const CARBONFP = 'CARBONFP';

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

export interface Emission {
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

/** Gives nothing when the session has expired. A gateway's error page is no answer. */
async function dataOf<Data>(call: Promise<ChannelResponse<Data> | undefined>): Promise<Data | undefined> {
  const answer = await call;
  if (answer && !answer.data) throw new BankFailure('malformed');
  return answer?.data ?? undefined;
}

export const findCustomerServices = (dossierNumber: string) =>
  dataOf(
    callChannelPlainService<{ customerService?: CustomerService[] }>('GET', 'Services', {
      query: { dossierNumber, serviceCode: CARBONFP },
    }),
  );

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
  pagination?: { totalPages?: string }[];
  list?: Emission[];
}

/** The latest first, ten at a time; pages count from 1. */
export const findEmissions = ({ dossierNumber, cardId }: PayingCard, period: Period, currentPage: number) =>
  dataOf(
    callChannelPlainService<{ co2EmissionsList?: EmissionPage }>('GET', 'Emissions', {
      query: { dossierNumber, sortBy: '-insertDate', cardId, limit: 10, currentPage, ...period },
    }),
  );

export const getTotalEmissions = ({ dossierNumber, cardId }: PayingCard, period: Period) =>
  dataOf(
    callChannelPlainService<{ aggregatedDataList?: { sumCo2Emissions?: number | string }[] }>(
      'GET',
      'GetTotalEmissions',
      { query: { dossierNumber, cardId, ...period } },
    ),
  );

/** Whether the customer has an account with the partner for a sustainable life. This service has no envelope. */
export async function checkAWorldSignup(ndg: string): Promise<boolean> {
  const answer: (ChannelResponse & { exists?: boolean }) | undefined = await callChannelPlainService(
    'GET',
    'AWorldSignupCheck',
    { pathParts: [ndg] },
  );
  return !!answer?.exists;
}

/** What opens the partner's door, once. Undefined when the bank gives none. */
export async function generateJWT(first_name: string, last_name: string, email: string): Promise<string | undefined> {
  const { respInfo } = await callChannelRaw('POST', 'AWorldJWT', { body: { first_name, last_name, email } });
  return respInfo.headers.aworldjwt?.replace(/^Bearer /, '');
}
