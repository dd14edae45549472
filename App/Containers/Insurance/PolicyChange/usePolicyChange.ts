import { StepNotDone } from '../../../Components/StepFlow';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import { writeLog } from '../../../Services/logging';
import { navigate } from '../../../Services/navigation';
import { trackPushEvent } from '../../../Services/pushEvents';
import { trackState } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { ondevaCodes } from '../../../Utils/ondeva';
import { trackOndevaModify } from '../trackOndevaModify';
import { changeRequest } from './changeRequest';
import type { CoverageChange, PolicyRecords } from './changeRequest';
import { policyChange } from './PolicyChangeService';
import { texts } from './texts';

const { problems } = texts;

/** The bank's code for how the customer started the change. */
const mediumOf = ({ kind }: CoverageChange) =>
  kind === 'new' ? ondevaCodes.postSale.mediumType : ondevaCodes.preSale.mediumType;

/** True for the bank's error "F13": the customer must open the policy again from their account. */
const mustStartAgain = ({ code }: Problem) => code === 'F13';

interface Step {
  step_number: number;
  step_name: string;
}

interface Flow {
  dossierNumber: string;
  page: PageName;
  /** The flow's name in the bank's log. */
  log: string;
  /**
   * The step that analytics record for a failure: `prepare` if the bank hasn't prepared the change, otherwise `change`.
   * `fixable` is for failures that the customer can fix, such as a wrong password; without it they aren't recorded.
   */
  steps: { prepare: Step; change: Step; fixable?: Step };
  /** The name of the flow's last step in analytics. */
  end: string;
  onDone: () => void;
  /** Called when the data that every change has to send isn't loaded. */
  onMissing: () => void;
}

export function usePolicyChange({ dossierNumber, page, log, steps, end, onDone, onMissing }: Flow) {
  const signs = useSelector(userSelectors.getIsBancario);

  function messageFor(problem: Problem): string | null | undefined {
    const { kind, failure, code, description } = problem;
    switch (kind) {
      case 'unprepared':
        return code === '555030' ? problems.outOfService : description || problems.unprepared;
      case 'wrongProof':
        return signs ? problems.wrongPassword : problems.wrongCode;
      case 'refused':
        return mustStartAgain(problem) ? problems.goToAccount : getErrorMessage(failure);
      case 'unknown':
        return null;
      default:
        return undefined;
    }
  }

  const { perform } = useOperation(policyChange, {
    messageFor,
    onDone: () => {
      writeLog('DEBUG', `${log}: checkInsuranceChange response`);
      trackPushEvent('variazione-polizza-ok');
      trackState(page, { step: 'fine', step_name: end });
      onDone();
    },
    onProblem: (problem) => {
      const { kind, failure, message } = problem;
      const isFixableByCustomer = kind === 'wrongProof' || mustStartAgain(problem);
      const step = kind === 'unprepared' ? steps.prepare : isFixableByCustomer ? steps.fixable : steps.change;
      const call = kind === 'unprepared' ? 'prepareOTP ERROR' : 'checkInsuranceChange error';
      reportFailure(failure, { log: `${log}: ${call}`, at: step && { page, ...step }, message });
      if (kind === 'refused' && !isFixableByCustomer) trackPushEvent('variazione-polizza-ko');
      if (kind !== 'unknown') return;
      // The policy may have changed. The list of packs reloads it before the customer can change anything else.
      showMessage('warning', problems.unknown);
      navigate('ModifyOndeva', { numeroPratica: dossierNumber });
    },
  });

  return {
    signs,
    /** Rejects unless the bank has made the change. */
    change: async (coverageChange: CoverageChange, records: Partial<PolicyRecords>): Promise<void> => {
      const { policy, details, offer, needs } = records;
      const request =
        policy && details && offer && needs && changeRequest(coverageChange, { policy, details, offer, needs });
      const insuranceNumber = details?.infoPolicy?.insuranceNumber;
      if (!request || !insuranceNumber) {
        const failure = new Error('The policy is not known well enough to change it');
        reportFailure(failure, { log: `${log}: checkInsuranceChange error`, banner: ErrorMessages.errorMessage });
        onMissing();
        throw new StepNotDone();
      }
      await perform({ insuranceNumber, request, medium: mediumOf(coverageChange) });
      trackOndevaModify(page, dossierNumber, coverageChange.kind, details.allCoverages);
    },
  };
}
