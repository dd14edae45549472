import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { useOneAtATime } from '../../../Components/useOneAtATime';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { chooseFile } from '../../../Device/picker';
import type { BankAccount } from '../../../Models/products';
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
import { isActedFor } from '../../../Utils/productState';
import { isZyneraAccount } from '../../../Utils/validation';
import { depositAccountDetail } from '../../ProductServices/depositAccountDetail';
import { openForm, otherAccountLink, ownAccountLink, sendDocument } from './DepositAccountIbanVariationService';
import type { AccountLink } from './DepositAccountIbanVariationService';
import { texts } from './texts';
import { useOfferedAccounts } from './useOfferedAccounts';

const PAGE = 'homebanking.prodotti.contoDeposito.variazioneIban';
const nowhere: BankAccount = { dossierNumber: '' };
const { problems } = texts;

/** Of the signed form. */
const MAX_BYTES = 3_000_000;

/**
 * How the new account comes to be linked: an `own` one at once, one at another bank by a signed form, one `abroad` by a
 * document of its holder's besides.
 */
type Road = 'own' | 'form' | 'abroad';

const at = (step_number: number, step_name: string) => ({ page: PAGE, step_number, step_name }) as const;

const messageFor = ({ kind, failure, code }: Problem): string | undefined => {
  if (kind === 'refused' && !code) return ErrorMessages['appjson.generic'];
  return kind === 'unprepared' || kind === 'refused' || kind === 'unsigned' ? getErrorMessage(failure) : undefined;
};

/** Which current account a deposit account belongs to, and how it gets another. */
export function useDepositAccountIbanVariationScreen(numeroPratica: string) {
  const known = useSelector(userSelectors.getDepositAccountLightSingle(numeroPratica));
  const deposit = known ?? nowhere;
  const [end, setEnd] = useState<'done' | 'pending'>();
  /** What the customer has gone on with: no list that comes later changes it. */
  const [wish, setWish] = useState<{ link: AccountLink; road: Road }>();
  const [isUploading, setIsUploading] = useState(false);
  const [forcedStep, setForcedStep] = useState<number>();
  const oneAtATime = useOneAtATime();

  const { key, ask } = depositAccountDetail(deposit);
  const detail = useRead(key, ask, {
    waits: !known,
    onFail: (failure) => reportFailure(failure, { log: 'ko deposit account details', at: at(1, texts.step1.title) }),
  });
  const current = detail.data?.referenceCurrentAccount?.iban ?? '';
  const requested = detail.data?.referenceCurrentAccountRequested?.iban;
  /** They have asked for it before they came. */
  const isWaiting = !wish && !!requested && !isZyneraAccount(requested);
  const offered = useOfferedAccounts(current);

  useEffect(() => {
    trackState(PAGE, {
      step: 'inizio',
      step_name: texts.step1.title,
      overrideConfig: { product_name: 'conto-deposito' },
      withAction: true,
    });
  }, []);

  const onProblem = ({ kind, failure, message }: Problem & { message: string }) =>
    reportFailure(failure, {
      log: `Conto Deposito: ko variazione iban (${kind})`,
      at: at(2, texts.step2.title),
      message,
    });
  const own = useOperation(ownAccountLink, {
    messageFor,
    onProblem: (problem) => {
      onProblem(problem);
      // There the customer sees which account it is now.
      if (problem.kind === 'unknown') setForcedStep(0);
    },
    onDone: () => {
      const overrideConfig = {
        product_name: 'conto_deposito',
        service_name: 'variazione_iban',
        step_name: texts.pending.title,
        step_number: 3,
        process_esit: 'ok',
      };
      trackState(PAGE, { step: 'fine', step_name: texts.pending.title, overrideConfig: { process_esit: 'ok' } });
      trackAction(PAGE, { dossierNumber: deposit.dossierNumber, overrideConfig }, 'fine_richieste_ac');
      setEnd('done');
    },
  });
  const other = useOperation(otherAccountLink, {
    messageFor,
    onProblem,
    onDone: () => showMessage('success', texts.uploaded),
  });

  /** Says whether the bank's archive has the document. */
  async function upload(file: PickedFile): Promise<boolean> {
    try {
      return (await sendDocument(file, deposit)) !== undefined;
    } catch (failure) {
      reportFailure(failure, { log: 'Conto Deposito: ko upload', banner: problems.upload });
      return false;
    }
  }

  /** The signed form; where the change hasn't been asked for yet, it is asked for with it. */
  async function sendForm(): Promise<void> {
    const file = await chooseFile(['application/pdf']).catch(() => undefined);
    if (!file) return void showMessage('warning', problems.noFile);
    if ((file.size ?? 0) > MAX_BYTES) return void showMessage('error', problems.tooLarge);
    if (!(await upload(file))) return;
    if (wish?.road === 'form') await other.perform({ ...wish.link, annex: file.name });
    else showMessage('success', texts.uploaded);
  }

  return {
    end: end ?? (isWaiting ? 'pending' : undefined),
    trackingPath: PAGE,
    detail,
    deposit,
    current,
    offered,
    /** Whoever acts for the holder may be barred from it. */
    isAllowed: !(deposit.blockCodes?.includes('VIB') && isActedFor(deposit)),
    wish,
    leaveChoice: async () => {
      const { iban } = offered.choice;
      const link = { deposit, iban };
      const road = isZyneraAccount(iban) ? 'own' : offered.isAbroad ? 'abroad' : 'form';
      if (road === 'own') await own.prepare(link);
      setWish({ link, road });
      trackState(PAGE, { step: 2, step_name: texts.step2.title });
    },
    confirm: async () => {
      if (!wish) throw new StepNotDone();
      if (wish.road === 'own') return own.confirm();
      if (wish.road === 'abroad') {
        setIsUploading(true);
        throw new StepNotDone();
      }
      await other.prepare(wish.link);
      trackState(PAGE, { step: 3, step_name: 'Stampa il modulo' });
    },
    isUploading,
    closeUpload: () => setIsUploading(false),
    /** Shows that the account abroad is theirs. */
    sendProof: (file: PickedFile) =>
      void oneAtATime
        .run(async () => {
          if (!wish) return;
          const link = { ...wish.link, annex: file.name };
          const [isThere] = await Promise.all([upload(file), other.prepare(link)]);
          if (!isThere) return;
          await other.confirm();
          setForcedStep(2);
        })
        // They have been told.
        .catch(() => {}),
    forcedStep,
    endForcedStep: () => setForcedStep(undefined),
    openForm: async () => {
      if (!wish) throw new StepNotDone();
      await withLoader(openForm(wish.link)).catch((failure: unknown) => {
        const message = ErrorMessages['appjson.generic'];
        reportFailure(failure, {
          log: 'Conto Deposito: ko stampa modulo',
          at: at(3, 'Stampa il modulo'),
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
