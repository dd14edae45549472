import type { BankAccount } from '../../../Models/products';
import { writeLog } from '../../../Services/logging';
import { actions, store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { getCurrentDateSub } from '../../../Utils/calendar';
import { startOfDay } from '../../../Utils/dates';
import { isDelegatedAccount } from '../../../Utils/productState';
import { forThisCustomer } from './forThisCustomer';
import { bankAccountDetails, dataProc, getBankAccountInfo } from './HomePageService';

/** So long after its opening can a second holder join an account. */
const DAYS_TO_JOIN = 15;

type Keep = ReturnType<typeof forThisCustomer>;

async function loadCoJointStatus({ dossierNumber, dossierNumber_enc }: BankAccount, keep: Keep): Promise<void> {
  const answer = await getBankAccountInfo(dossierNumber_enc);
  const bankAccountDetail = answer?.data?.bankAccountResponse?.bankAccountDetail;
  if (!bankAccountDetail) return;
  const { holdersNumber, holdersPlaces } = bankAccountDetail;
  const coJointActive = Number(holdersNumber) > 1 && !Number(holdersPlaces);
  keep(actions.setBankAccountCoJointActive({ dossierNumber, coJointActive, bankAccountDetail }));
}

async function loadProxyOwner({ dossierNumber, dossierNumber_enc }: BankAccount, keep: Keep): Promise<void> {
  const answer = await dataProc(dossierNumber_enc);
  if (answer?.data) keep(actions.setOwnerProcUser({ dossierNumber, owner: answer.data.owner }));
}

async function loadBankReferences(keep: Keep): Promise<void> {
  const answer = await bankAccountDetails();
  if (!answer) return;
  keep(actions.setBDBanks(answer.data?.customerData?.banks ?? []));
  const accounts = userSelectors.getBankAccountLight(store.getState());
  for (const { iban, bic: value } of answer.data?.customerProductsLight?.[0]?.bankAccountLight ?? []) {
    const index = accounts.findIndex((account) => iban && account.iban === iban);
    if (index >= 0) {
      keep(actions.setUserProductField({ productName: 'bankAccountLight', index, field: 'bic', value }));
    }
  }
}

const isNew = ({ activationDate }: BankAccount) =>
  !!activationDate && activationDate >= startOfDay(getCurrentDateSub(DAYS_TO_JOIN)).getTime();

const isHeldByProxy = (account: BankAccount) => account.dossierPosition === 'OK' && isDelegatedAccount(account);

/** What the list of products doesn't say of the current accounts. The home does without it: failures are only logged. */
export function loadAccountDetails(): void {
  const keep = forThisCustomer();
  const load = (work: Promise<void>, message: string) => work.catch((error) => writeLog('ERROR', message, error));
  const accounts = userSelectors.getBankAccountLight(store.getState());
  void load(loadBankReferences(keep), 'ko err bank account details');
  for (const account of accounts.filter(isNew)) {
    void load(loadCoJointStatus(account, keep), 'ko err data bank account info');
  }
  for (const account of accounts.filter(isHeldByProxy)) {
    void load(loadProxyOwner(account, keep), 'ko err data proc owner details');
  }
}
