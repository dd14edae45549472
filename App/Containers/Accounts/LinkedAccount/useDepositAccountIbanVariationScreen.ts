import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOneAtATime } from '../../../Components/useOneAtATime';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { chooseFile } from '../../../Device/picker';
import type { BankAccount } from '../../../Models/products';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { showMessage } from '../../../Services/feedback';
import type { PickedFile } from '../../../Services/files';
import { goToContiTab } from '../../../Services/homeTabs';
import { withLoader } from '../../../Services/loader';
import { navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { useRead } from '../../../Services/reads';
import { trackAction, trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { isDelegatedAccount } from '../../../Utils/productState';
import { isZyneraAccount } from '../../../Utils/validation';
import { depositAccountDetail } from '../../Products/depositAccountDetail';
import { useProductRequest } from '../../ProductServices/productPages';
import { openForm, otherAccountLink, ownAccountLink, sendDocument } from './DepositAccountIbanVariationService';
import type { AccountLink } from './DepositAccountIbanVariationService';
import { texts } from './texts';
import { useOfferedAccounts } from './useOfferedAccounts';

const PAGE = 'homebanking.prodotti.contoDeposito.variazioneIban';
const noAccount: BankAccount = { dossierNumber: '' };
const { problems } = texts;

const MAX_FORM_BYTES = 3_000_000;

/**
 * How the account is linked. An `own` account: at once. An account at another bank: with a signed `form`. An account
 * `abroad`: with the form and a document that proves who holds it.
 */
type LinkMethod = 'own' | 'form' | 'abroad';

const stepAt = (step_number: number, step_name: string) => ({ page: PAGE, step_number, step_name }) as const;

const messageFor = ({ kind, failure, code }: Problem): string | undefined => {
  if (kind === 'refused' && !code) return ErrorMessages['appjson.generic'];
  return kind === 'unprepared' || kind === 'refused' || kind === 'unsigned' ? getErrorMessage(failure) : undefined;
};

export function useDepositAccountIbanVariationScreen(numeroPratica: string) {
  const t = useTexts('DepositAccountIbanVariationComponent', texts);
  const known = useSelector(userSelectors.getDepositAccountLightSingle(numeroPratica));
  const deposit = known ?? noAccount;
  const [end, setEnd] = useState<'done' | 'pending'>();
  /** Set when the customer leaves the first step, so that accounts that load later don't change the choice. */
  const [request, setRequest] = useState<{ link: AccountLink; method: LinkMethod }>();
  const [isUploading, setIsUploading] = useState(false);
  const at = useState<'choice' | 'recap' | 'form'>('choice');
  const [, goTo] = at;
  // Prevents a second press during uploads, which start outside the step flow.
  const oneAtATime = useOneAtATime();

  const { key, ask, waits } = useProductRequest(known, depositAccountDetail(deposit));
  const detail = useRead(key, ask, {
    waits,
    onFail: (failure) =>
      reportFailure(failure, { log: 'ko deposit account details', at: stepAt(1, texts.choice.title.builtIn) }),
  });
  const current = detail.data?.referenceCurrentAccount?.iban ?? '';
  const requested = detail.data?.referenceCurrentAccountRequested?.iban;
  /** Whether a request from an earlier visit is still pending. */
  const isWaiting = !request && !!requested && !isZyneraAccount(requested);
  const offered = useOfferedAccounts(current);

  useEffect(() => {
    trackState(PAGE, {
      step: 'inizio',
      step_name: texts.choice.title.builtIn,
      overrideConfig: { product_name: 'conto-deposito' },
      withAction: true,
    });
  }, []);

  const onProblem = ({ kind, failure, message }: Problem & { message: string }) =>
    reportFailure(failure, {
      log: `Conto Deposito: ko variazione iban (${kind})`,
      at: stepAt(2, texts.recap.title.builtIn),
      message,
    });
  const own = useOperation(ownAccountLink, {
    messageFor,
    onProblem: (problem) => {
      onProblem(problem);
      // After a lost answer, the first step shows which account is linked now.
      if (problem.kind === 'unknown') goTo('choice');
    },
    onDone: () => {
      const overrideConfig = {
        product_name: 'conto_deposito',
        service_name: 'variazione_iban',
        step_name: texts.pending.title.builtIn,
        step_number: 3,
        process_esit: 'ok',
      };
      trackState(PAGE, {
        step: 'fine',
        step_name: texts.pending.title.builtIn,
        overrideConfig: { process_esit: 'ok' },
      });
      trackAction(PAGE, { dossierNumber: deposit.dossierNumber, overrideConfig }, 'fine_richieste_ac');
      setEnd('done');
    },
  });
  const other = useOperation(otherAccountLink, {
    messageFor,
    onProblem,
    onDone: () => showMessage('success', texts.uploaded),
  });

  /** Uploads the document. Resolves with false if the upload fails or the session has expired. */
  async function upload(file: PickedFile): Promise<boolean> {
    try {
      return (await sendDocument(file, deposit)) !== undefined;
    } catch (failure) {
      reportFailure(failure, { log: 'Conto Deposito: ko upload', banner: problems.upload });
      return false;
    }
  }

  /** Uploads the signed form. With the link method `form`, the request itself is sent only now. */
  async function sendForm(): Promise<void> {
    const file = await chooseFile(['application/pdf']).catch(() => undefined);
    if (!file) return void showMessage('warning', problems.noFile);
    // Some phones don't report the size.
    if (file.size === 0) return void showMessage('error', problems.emptyFile);
    if ((file.size ?? 0) > MAX_FORM_BYTES) return void showMessage('error', problems.tooLarge);
    if (!(await upload(file))) return;
    if (request?.method === 'form') await other.perform({ ...request.link, annex: file.name });
    else showMessage('success', texts.uploaded);
  }

  return {
    t,
    end: end ?? (isWaiting ? 'pending' : undefined),
    trackingPath: PAGE,
    detail,
    deposit,
    current,
    offered,
    /** False if the customer only acts for the account's holder, and the bank bars such delegates from the change. */
    isAllowed: !(deposit.blockCodes?.includes('VIB') && isDelegatedAccount(deposit)),
    request,
    at,
    leaveChoice: async () => {
      const { iban } = offered.choice;
      const link = { deposit, iban };
      const method = isZyneraAccount(iban) ? 'own' : offered.isAbroad ? 'abroad' : 'form';
      if (method === 'own') await own.prepare(link);
      setRequest({ link, method });
      trackState(PAGE, { step: 2, step_name: texts.recap.title.builtIn });
    },
    confirm: async () => {
      if (!request) throw new StepNotDone();
      if (request.method === 'own') return own.confirm();
      if (request.method === 'abroad') {
        setIsUploading(true);
        throw new StepNotDone();
      }
      await other.prepare(request.link);
      trackState(PAGE, { step: 3, step_name: 'Stampa il modulo' });
    },
    isUploading,
    closeUpload: () => setIsUploading(false),
    /** Uploads the document that proves who holds the account abroad, and sends the request. */
    sendProof: (file: PickedFile) =>
      void oneAtATime
        .run(async () => {
          if (!request) return;
          const link = { ...request.link, annex: file.name };
          const [isThere] = await Promise.all([upload(file), other.prepare(link)]);
          if (!isThere) return;
          await other.confirm();
          goTo('form');
        })
        // The customer has already seen an error message.
        .catch(() => {}),
    openForm: async () => {
      if (!request) throw new StepNotDone();
      await withLoader(openForm(request.link)).catch((failure: unknown) => {
        const message = ErrorMessages['appjson.generic'];
        reportFailure(failure, {
          log: 'Conto Deposito: ko stampa modulo',
          at: stepAt(3, 'Stampa il modulo'),
          banner: message,
          message,
        });
        throw new StepNotDone();
      });
      setEnd('pending');
    },
    sendForm: () => void oneAtATime.run(sendForm).catch(() => {}),
    openSettings: () => navigateBackOnSpecificScreen('DepositAccountServicesSettings', { numeroPratica }),
    openAccount: () => goToContiTab(numeroPratica),
    leave: () => navigateBack(),
  } as const;
}
