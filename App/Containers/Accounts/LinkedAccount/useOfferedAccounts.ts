import { useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isDelegatedAccount, isContoCorrenteActive } from '../../../Utils/productState';
import { useOwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { isReachable } from './DepositAccountIbanVariationService';
import { isForeign, linkedIbanProblem } from './linkedIban';
import { texts } from './texts';

const { problems } = texts;

/** Which account the deposit account may belong to instead of the `current` one: an own one, or any other that will do. */
export function useOfferedAccounts(current: string) {
  // Whoever only acts for the holder has nothing to say here.
  const ibans = useSelector(userSelectors.getBankAccountLightVisibleFromUI)
    .filter((account) => isContoCorrenteActive(account) && !isDelegatedAccount(account))
    .flatMap(({ iban }) => (iban && iban !== current ? [iban] : []));
  const choice = useOwnOrOtherAccount(ibans, ibans[0]);
  const { iban, isOther } = choice;

  /** The one that the customer has typed to its end. */
  const [left, setLeft] = useState('');
  const findProblem = (text: string) => linkedIbanProblem(text, current);
  const isDone = isOther && left === iban && !!iban && findProblem(iban) === undefined;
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
    leave: (typed: string) => {
      setLeft(typed);
      // Nobody has answered the last time.
      if (typed === left && reach.failure) reach.retry();
    },
    /** Its holder has to be shown by a document. */
    isAbroad,
    isReady: isOther ? isDone && (!isAbroad || reach.data === true) : !!iban,
  };
}
