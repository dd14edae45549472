import { BankFailure } from '../../Models/bank';
import { reportFailure } from '../../Services/failures';
import { callChannelPlainService } from '../../Services/Http';
import { dataOf, useRead } from '../../Services/reads';
import type { Read, ReadOptions } from '../../Services/reads';
import type { PageName } from '../../Services/tracking';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { centsOf } from '../../Utils/amounts';
import { sort } from '../../Utils/text';
import { customerOf } from '../Payments/senderAccount';

type Text = string | null;

/** A phone company, such as TIM. */
export interface Operator {
  siaCode?: Text;
  name?: Text;
  description?: Text;
}

/** A top-up in the app's list. Amounts are in cents. */
export interface TopUp {
  recipient: { name?: Text; surname?: Text };
  rivedoNumber?: Text;
  rivedoCompany?: Operator | null;
  insertDate?: number | null;
  amount: number;
  fees: number;
  totalAmount: number;
  operationPaymentStatus?: Text;
  identificationKey?: Text;
}

/** A top-up in the bank's answer. Amounts are in euros. */
interface ListedTopUp {
  paymentDate?: number | null;
  amount?: number | null;
  totalAmount?: number | null;
  fees?: number | null;
  name?: Text;
  surname?: Text;
  receiverNumber?: { rivedoNumber?: Text; rivedoCompany?: Operator | null } | null;
  operationPaymentStatus?: Text;
  identificationKey?: Text;
}

/** Converts the bank's list. Leaves out top-ups without a payment date, and puts the newest first. */
function topUpsOf(listed: readonly ListedTopUp[]): TopUp[] {
  const paid = listed.filter(({ paymentDate }) => paymentDate);
  const topUps = paid.map((one) => ({
    recipient: { name: one.name, surname: one.surname },
    rivedoNumber: one.receiverNumber?.rivedoNumber,
    rivedoCompany: one.receiverNumber?.rivedoCompany,
    insertDate: one.paymentDate,
    amount: centsOf(one.amount),
    fees: centsOf(one.fees),
    totalAmount: centsOf(one.totalAmount),
    operationPaymentStatus: one.operationPaymentStatus,
    identificationKey: one.identificationKey,
  }));
  return sort(topUps, 'insertDate');
}

export const failed = 'Errore nel servizio, riprovare più tardi';

export function useTopUps(page: PageName): Read<TopUp[]> {
  const query = customerOf(useSelector(userSelectors.getNdg));
  async function ask() {
    const data = dataOf(
      await callChannelPlainService<{ topUp?: ListedTopUp[] | null }>('GET', 'RivedoRechargeTopUps', { query }),
    );
    if (data === undefined) return undefined;
    if (!data?.topUp) throw new BankFailure('malformed');
    return topUpsOf(data.topUp);
  }
  return useRead(['topUps', query.ndg], ask, {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'PhoneRechargeListScreen: getList',
        at: { page, step_number: 1, step_name: 'Ricariche telefoniche' },
        banner: failed,
      }),
  });
}

export function useOperators(ndg: string | null | undefined, options: ReadOptions): Read<Operator[]> {
  const query = customerOf(ndg);
  async function ask() {
    const data = dataOf(
      await callChannelPlainService<{ rivedoCompany?: Operator[] | null }>('GET', 'RivedoRechargeFindRivedoCompanies', {
        query,
      }),
    );
    return data === undefined ? undefined : (data?.rivedoCompany ?? []);
  }
  return useRead(['phoneOperators', query.ndg], ask, options);
}
