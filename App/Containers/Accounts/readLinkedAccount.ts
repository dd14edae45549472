import { StepNotDone } from '../../Components/StepFlow';
import { BankFailure } from '../../Models/bank';
import type { BankAccount } from '../../Models/products';
import { reportFailure } from '../../Services/failures';
import type { Report } from '../../Services/failures';
import { withLoader } from '../../Services/loader';
import { setRead } from '../../Services/reads';
import { thisSession } from '../../Services/thisSession';
import { depositAccountDetail } from '../Products/depositAccountDetail';

/**
 * Reads a deposit account's linked current account again, for a step that needs its IBAN. If the bank still doesn't
 * name the account, `report` informs the customer, and the flow stays on the step.
 */
export async function readLinkedAccount(deposit: BankAccount, report: Report) {
  const { key, ask } = depositAccountDetail(deposit);
  const isCurrent = thisSession();
  async function askAgain() {
    const detail = await ask();
    if (detail === undefined) throw new StepNotDone();
    const linked = detail?.referenceCurrentAccount;
    if (!linked?.iban) throw new BankFailure('malformed');
    setRead(key, detail);
    return { ...linked, iban: linked.iban };
  }
  return withLoader(askAgain()).catch((failure: unknown) => {
    if (isCurrent() && !(failure instanceof StepNotDone)) reportFailure(failure, report);
    throw new StepNotDone();
  });
}
