import type { BankAccount } from '../../../Models/products';
import { writeLog } from '../../../Services/logging';
import { actions, store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getCurrentDateSub } from '../../../Utils/calendar';
import { startOfDay } from '../../../Utils/dates';
import { isDelegatedAccount } from '../../../Utils/productState';
import { dispatchInThisSession } from './dispatchInThisSession';
import { bankAccountDetails, dataProc, getBankAccountInfo } from './HomePageService';

const DAYS_TO_ADD_SECOND_HOLDER = 15;

type Dispatch = ReturnType<typeof dispatchInThisSession>;

async function loadCoJointStatus({ dossierNumber, dossierNumber_enc }: BankAccount, dispatch: Dispatch): Promise<void> {
  const answer = await getBankAccountInfo(dossierNumber_enc);
  const bankAccountDetail = answer?.data?.bankAccountResponse?.bankAccountDetail;
  if (!bankAccountDetail) return;
  const { holdersNumber, holdersPlaces } = bankAccountDetail;
  const coJointActive = Number(holdersNumber) > 1 && !Number(holdersPlaces);
  dispatch(actions.setBankAccountCoJointActive({ dossierNumber, coJointActive, bankAccountDetail }));
}

async function loadProxyOwner({ dossierNumber, dossierNumber_enc }: BankAccount, dispatch: Dispatch): Promise<void> {
  const answer = await dataProc(dossierNumber_enc);
  if (answer?.data) dispatch(actions.setOwnerProcUser({ dossierNumber, owner: answer.data.owner }));
}

async function loadBankReferences(dispatch: Dispatch): Promise<void> {
  const answer = await bankAccountDetails();
  if (!answer) return;
  dispatch(actions.setBDBanks(answer.data?.customerData?.banks ?? []));
  const accounts = userSelectors.getBankAccountLight(store.getState());
  for (const { iban, bic: value } of answer.data?.customerProductsLight?.[0]?.bankAccountLight ?? []) {
    const index = accounts.findIndex((account) => iban && account.iban === iban);
    if (index >= 0) {
      dispatch(actions.setUserProductField({ productName: 'bankAccountLight', index, field: 'bic', value }));
    }
  }
}

const isNew = ({ activationDate }: BankAccount) =>
  !!activationDate && activationDate >= startOfDay(getCurrentDateSub(DAYS_TO_ADD_SECOND_HOLDER)).getTime();

const isHeldByProxy = (account: BankAccount) => account.dossierPosition === 'OK' && isDelegatedAccount(account);

/**
 * Loads data about the current accounts that the product list lacks. The home works without it: failures are only
 * logged.
 */
export function loadAccountDetails(): void {
  const dispatch = dispatchInThisSession();
  const load = (work: Promise<void>, message: string) => work.catch((error) => writeLog('ERROR', message, error));
  const accounts = userSelectors.getBankAccountLight(store.getState());
  void load(loadBankReferences(dispatch), 'ko err bank account details');
  for (const account of accounts.filter(isNew)) {
    void load(loadCoJointStatus(account, dispatch), 'ko err data bank account info');
  }
  for (const account of accounts.filter(isHeldByProxy)) {
    void load(loadProxyOwner(account, dispatch), 'ko err data proc owner details');
  }
}
