import { useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isContoCorrenteActive, isDelegatedAccount } from '../../../Utils/productState';
import { useOwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { isReachable } from './DepositAccountIbanVariationService';
import { isForeign, linkedIbanProblem } from './linkedIban';
import { texts } from './texts';

const { problems } = texts;

/**
 * Lets the customer choose the account to link: another of their own, or any other by its IBAN. `current` is the IBAN
 * of the account that is linked now.
 */
export function useOfferedAccounts(current: string) {
  // Delegates, who only act for an account's holder, can't link that account.
  const ibans = useSelector(userSelectors.getBankAccountLightVisibleFromUI)
    .filter((account) => isContoCorrenteActive(account) && !isDelegatedAccount(account))
    .flatMap(({ iban }) => (iban && iban !== current ? [iban] : []));
  const choice = useOwnOrOtherAccount(ibans, ibans[0]);
  const { iban, isOther } = choice;

  /** The typed IBAN, set when it is complete. */
  const [checkedIban, setCheckedIban] = useState('');
  const findProblem = (text: string) => linkedIbanProblem(text, current);
  const isDone = isOther && checkedIban === iban && !!iban && findProblem(iban) === undefined;
  const isAbroad = isDone && isForeign(iban);
  const reach = useRead(['isReachable', iban], () => isReachable(iban), {
    waits: !isAbroad,
    staysFresh: true,
    onFail: (failure) =>
      reportFailure(failure, { log: 'Conto Deposito: verify Iban error', banner: problems.unchecked }),
  });
  const remoteProblem = () => {
    if (reach.failure) return problems.unchecked;
    return reach.data === false ? problems.notSepa : undefined;
  };

  return {
    choice,
    findProblem,
    problem: isAbroad ? remoteProblem() : undefined,
    isChecking: isAbroad && reach.isLoading,
    check: (typed: string) => {
      setCheckedIban(typed);
      // If the bank's last check of this IBAN failed, leaving the field without a change repeats the check.
      if (typed === checkedIban && reach.failure) reach.retry();
    },
    /** For an account abroad, the customer has to upload a document that proves who holds it. */
    isAbroad,
    isReady: isOther ? isDone && (!isAbroad || reach.data === true) : !!iban,
  };
}
