import { BankFailure } from '../Models/bank';
import type { ChannelResponse } from '../Models/bank';
import type { BankAccount, InsurancePolicy, Tracing, TrackingLight, UserProducts } from '../Models/products';
import { actions, store } from '../Store';
import { createGUID } from '../Utils/identifiers';
import { arrangeProducts, followedTracings, keepBalances, requestStatuses } from '../Utils/productList';
import type { ListedProducts } from '../Utils/productList';
import { isTrivexApp, settings } from '../Utils/settings';
import { callChannelPlainService } from './Http';
import { writeLog } from './logging';
import { transactions } from './movements';
import { thisSession } from './thisSession';

interface Products {
  customerProductsLight?: ListedProducts[];
}

interface Customer {
  fiscalCode: string;
  agreement: string;
  /** Accounts whose balance is to be read anew after the list. */
  accounts?: Pick<BankAccount, 'dossierNumber' | 'iban_enc' | 'ndg'>[];
  /** A customer for show, whose products are built in. */
  demo?: boolean;
}

type Settled<T> = PromiseSettledResult<T | undefined>;

const listProducts = async (demo: boolean): Promise<ChannelResponse<Products> | undefined> =>
  demo ? (await import('./demoProducts')).demoProducts : callChannelPlainService<Products>('GET', 'ProductLights');

const listRequests = ({ fiscalCode, agreement }: Customer) =>
  callChannelPlainService<{ trackingDataLights?: TrackingLight[] }>('GET', 'FindTrackingDataLight', {
    query: { fiscalCode, agreement, scope: 'B_2_C_PRI' },
  });

const listTracings = () => callChannelPlainService<{ tracing?: Tracing[] }>('GET', 'Trackings');

/** Insurances beside the modular policy. This service answers without an envelope. */
export async function listInsurances(): Promise<InsurancePolicy[] | undefined> {
  const answer: (ChannelResponse & { insuranceProductList?: InsurancePolicy[] | null }) | undefined =
    await callChannelPlainService('GET', 'GetInsurances', {
      headers: {
        international_locale: '1',
        technicalConversation_conversationId: createGUID(),
        technicalDataCall_requestId: createGUID(),
        technicalDataCall_callerReference: 'BD-HB',
      },
    });
  if (!answer) return undefined;
  // A gateway's error page is no empty list.
  if (answer.insuranceProductList === undefined) throw new BankFailure('malformed');
  return answer.insuranceProductList ?? [];
}

/** The answer, or nothing after a word in the log: these lists the customer can do without. */
function orNothing<T>(result: Settled<T>, message?: string): T | undefined {
  if (result.status === 'fulfilled') return result.value;
  if (message) writeLog('ERROR', message, result.reason);
  return undefined;
}

function readProducts(result: Settled<ChannelResponse<Products>>): ListedProducts {
  const listed = result.status === 'fulfilled' ? result.value?.data?.customerProductsLight?.[0] : undefined;
  if (listed) return listed;
  const error = result.status === 'rejected' ? result.reason : new Error('ProxyHttpService: productlights, no data');
  writeLog('ERROR', 'ko get productLights from ProxyHttpService', error);
  throw error;
}

/** Whether somebody holds what the Trivex edition is made for. */
export const hasTrivexLine = (trivex: UserProducts['trivex'] = []): boolean =>
  trivex.some(({ contGener }) => contGener?.reference === 'LQZ');

/** Whether the running edition has anything for who has just logged in. In doubt it has: the home finds out. */
export async function isCustomerOfEdition(): Promise<boolean> {
  if (!isTrivexApp()) return true;
  const { customerIdentifier } = store.getState().user;
  const products = await listProducts(customerIdentifier === settings.demoCustomerIdentifier).catch(() => undefined);
  const listed = products?.data?.customerProductsLight?.[0];
  return !listed || hasTrivexLine(arrangeProducts(listed, undefined, []).trivex);
}

/** Notes how far the customer's requests are, so that the home can tell what is new. */
function followRequests(tracings: Tracing[], requests: TrackingLight[]): void {
  const requestsStatus = requestStatuses(tracings, requests);
  const customerIdentifier =
    requests.at(-1)?.requestCustomer?.customerIdentifier ?? tracings.at(-1)?.customerIdentifier ?? '';
  if (requestsStatus.length > 0) {
    store.dispatch(actions.setTrackingDVRequestsStatus({ customerIdentifier, requestsStatus }));
  }
  store.dispatch(actions.setTrackingDVRequests(tracings));
}

/** Names the customer, for answers that may come when another one is there. */
export const whoIsIn = () => {
  const { customerIdentifier, agreement } = store.getState().user;
  return customerIdentifier + agreement;
};

/** Asks how far the customer's requests are, and keeps that in the store. Says whether the bank has told. */
export async function refreshRequests(customer: Customer): Promise<boolean> {
  const isCurrent = thisSession();
  const [requests, tracings] = await Promise.all([listRequests(customer), listTracings()]);
  if (!requests || !tracings || !isCurrent()) return false;
  // A gateway's error page is no empty list.
  if (!requests.data || !tracings.data) throw new BankFailure('malformed');
  const requestsInProgress = requests.data.trackingDataLights ?? [];
  followRequests(followedTracings(tracings.data.tracing), requestsInProgress);
  store.dispatch(actions.setUserProducts({ ...store.getState().user.products, requestsInProgress }));
  return true;
}

/**
 * Loads what the customer holds and has asked for, and keeps it in the store. Rejects only when the products themselves
 * can't be had.
 */
export async function productLights(customer: Customer): Promise<UserProducts> {
  const isCurrent = thisSession();
  const [products, requests, tracings, insurances] = await Promise.allSettled([
    listProducts(!!customer.demo),
    listRequests(customer),
    listTracings(),
    listInsurances(),
  ]);
  const listed = readProducts(products);
  const listedRequests = orNothing(requests, 'ko find tracking data light')?.data;
  const requested = listedRequests?.trackingDataLights ?? [];
  const traced = orNothing(tracings)?.data;
  const policies = orNothing(insurances, 'ko insurance product list');

  const { products: known } = store.getState().user;
  const arranged = keepBalances(arrangeProducts(listed, policies, requested), known);
  // The answer may be late: what is one customer's must not come up before the next, nor old before new.
  if (!isCurrent()) return arranged;
  // A gateway's error page is no empty list.
  if (traced && listedRequests) followRequests(followedTracings(traced.tracing), requested);
  store.dispatch(actions.setUserProducts(arranged));
  for (const account of customer.accounts ?? []) transactions(account).catch(() => {});
  return arranged;
}
