import { isBankFailure } from '../../../Models/bank';
import { DEFAULT_MESSAGE } from '../../../Services/errorTexts';
import type { Banner } from '../../../Services/failures';
import type { Outcome } from '../../../Services/operations/outcome';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { Refusal } from '../useQuestions';

const isRefusedAs = (description: string) => (outcome?: Outcome) =>
  outcome?.kind === 'refused' &&
  isBankFailure(outcome.failure) &&
  !!outcome.failure.returnDescList[0]?.includes(description);

/** Whether the bank refused because the customer already has a user name. */
export const isRegistered = isRefusedAs('generaCredenzialiCliente.riconoscimento.clienteRegistrato.rivedo');

/** The bank's error if another customer already has this user name. */
export const TAKEN = 'credenziali.userId.prenotato.error';
export const isTaken = isRefusedAs(TAKEN);

/** Shown while the app can't tell whether the bank has registered the customer. */
const unknownOutcome: Banner = {
  type: 'warning',
  mainMessage: 'Non sappiamo se la registrazione è riuscita',
  subMessage: 'Prima di riprovare, prova a entrare con i tuoi nuovi dati',
};

export const refusals = {
  fiscalCode: {
    explain: ({ failure }) => ({ mainMessage: getErrorMessage(failure, ErrorMessages['appjson.generic']) }),
    log: 'ko get customer number otp',
    at: { step_number: 2, step_name: 'Identificazione' },
    isHint: isRegistered,
  },
  code: {
    explain: () => ({ mainMessage: 'Ops. Si è verificato un errore!' }),
    log: 'KO, response',
    at: { step_number: 3, step_name: 'Conferma via SMS' },
  },
  username: {
    explain: (outcome) => ({ mainMessage: isTaken(outcome) ? 'Username non disponibile' : DEFAULT_MESSAGE }),
    at: { step_number: 4, step_name: 'Nome utente' },
  },
  password: {
    explain: ({ kind }) => (kind === 'unknown' ? unknownOutcome : { mainMessage: DEFAULT_MESSAGE }),
    log: 'ko register user data',
    at: { step_number: 4, step_name: 'Password' },
  },
} satisfies Record<string, Refusal>;

/**
 * For another try after a lost answer. A refusal doesn't mean that the customer isn't registered: the bank also refuses
 * if the first try has worked.
 */
export const refusedAgain: Refusal = { ...refusals.password, explain: () => unknownOutcome };
