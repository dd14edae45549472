import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { BauPersona } from '../../../Models/customer';
import { showMessage } from '../../../Services/feedback';
import { navigate, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { forgetOldSession } from '../../../Services/session';
import { trackAction, trackState } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { findErrorMessage } from '../../../Utils/errorMessagesByCode';
import { useQuestions } from '../useQuestions';
import { isRegistered, isTaken, refusals, refusedAgain, TAKEN } from './refusals';
import {
  controlloDisponibilitaUsername,
  getCustomerNumberOTP,
  openRegistration,
  recognizeUserByOTP,
  registerUserData,
} from './SignupService';
import { stepBefore } from './steps';
import type { Step } from './steps';
import { texts } from './texts';

/** How the customer registers: with a client number, or with a code from the bank's e-mail. */
export type Mode = 'client' | 'preregistration';

const nothingTyped = { clientCode: '', preregistrationCode: [] as string[], fiscalCode: '', username: '' };

const PAGE = 'areaPubblica.registrazione_cliente';
const pages = { client: `${PAGE}.numero_cliente`, preregistration: `${PAGE}.pre_registrazione` } as const;

const MAX_ATTEMPTS = 3;
/** How long an SMS code is valid, in ms, as the SMS says. */
const CODE_LIFETIME = 5 * 60_000;

/** A client code has 17 digits. If the customer leaves out the agreement's three, adds those of the most common one. */
const withAgreement = (clientCode: string) => (clientCode.length === 14 ? `${clientCode}100` : clientCode);

export function useSignupScreen() {
  const [step, setStep] = useState<Step>({ ask: 'mode' });
  const [mode, setMode] = useState<Mode>();
  const [typed, setTyped] = useState(nothingTyped);
  const [hasCredentials, setHasCredentials] = useState(false);
  const [isLockedOut, setIsLockedOut] = useState(false);
  /** The fiscal code of a customer whom the bank may have registered although its answer got lost. */
  const mayBeRegistered = useRef<string>(undefined);
  const codes = useRef({ sent: 0, sentAt: 0, wrong: 0 });
  const page: PageName = mode ? pages[mode] : PAGE;
  const { ask, run, isBusy } = useQuestions(page);

  const saveTyped = (more: Partial<typeof nothingTyped>) => setTyped((before) => ({ ...before, ...more }));

  const start = useEffectEvent(async () => {
    trackState(PAGE);
    const refusal = await run(() => forgetOldSession().then(openRegistration));
    if (refusal === undefined) return;
    const mainMessage = findErrorMessage(refusal) ?? ErrorMessages['appjson.generic'];
    showMessage('error', mainMessage);
  });
  useEffect(() => void start(), []);

  /** Opens the login. After a complete registration the new user name is already filled in. */
  const goToLogin = () =>
    navigateBackOnSpecificScreen('Login', { username: step.ask === 'nothing' ? typed.username : undefined });

  const goBack = () => {
    if (isBusy()) return;
    const before = stepBefore(step);
    if (!before) return navigate('Prelogin');
    setHasCredentials(false);
    // On this step the customer can choose the other way to register, which starts with empty fields.
    if (before.ask === 'mode') setTyped(nothingTyped);
    setStep(before);
  };

  const submitFiscalCode = async (fiscalCode: string) => {
    saveTyped({ fiscalCode });
    if (hasCredentials) return goToLogin();
    const identity = {
      clientNumber: mode === 'client' ? withAgreement(typed.clientCode) : '',
      preregistrationCode: mode === 'client' ? '' : typed.preregistrationCode.join(''),
      fiscalCode,
    };
    const outcome = await ask(() => getCustomerNumberOTP(identity), refusals.fiscalCode);
    setHasCredentials(isRegistered(outcome));
    if (outcome?.kind !== 'done') return;
    trackState(page, { step: 2, step_name: 'Conferma via SMS' });
    if (codes.current.sent > 0) showMessage('success', 'Ti abbiamo inviato un nuovo codice');
    codes.current.sent += 1;
    codes.current.sentAt = Date.now();
    setStep({ ask: 'code', otpId: outcome.content?.[1] ?? '' });
  };

  /** Returns an error message if the bank has refused the code. */
  const submitCode = async (otpId: string, code: string) => {
    const attempt = codes.current.wrong + 1;
    const outcome = await ask(() => recognizeUserByOTP({ code, otpId, attempt }), refusals.code);
    if (outcome?.kind !== 'done') return undefined;
    const person = outcome.content?.[0];
    if (person) {
      trackState(page, { step: 3, step_name: 'Nome utente' });
      showMessage('success', 'Il tuo numero di telefono è stato verificato');
      setStep({ ask: 'username', person });
      return undefined;
    }
    // The bank reports an expired SMS code as a wrong one, so the app checks how old the code is.
    if (Date.now() - codes.current.sentAt > CODE_LIFETIME) return texts.codeExpired;
    codes.current.wrong = attempt;
    if (attempt >= MAX_ATTEMPTS) setIsLockedOut(true);
    return ErrorMessages['generaCredenzialiCliente.otp.error'];
  };

  /** Returns an error for the form's field if the user name is taken, otherwise undefined. */
  const submitUsername = async (person: BauPersona, username: string) => {
    saveTyped({ username });
    const outcome = await ask(() => controlloDisponibilitaUsername(person, username), refusals.username);
    if (outcome?.kind === 'done') setStep({ ask: 'password', person });
    if (!isTaken(outcome)) return undefined;
    const message = findErrorMessage(TAKEN)?.replace(/\s+/g, ' ') ?? '';
    return { field: 'username', message } as const;
  };

  const submitPassword = async (person: BauPersona, password: string) => {
    const refusal = mayBeRegistered.current === typed.fiscalCode ? refusedAgain : refusals.password;
    const outcome = await ask(() => registerUserData(person, typed.username, password), refusal);
    if (outcome?.kind === 'unknown') mayBeRegistered.current = typed.fiscalCode;
    if (outcome?.kind !== 'done') return;
    trackState(page, { step: 'fine', step_name: 'Hai completato la registrazione con successo!' });
    trackAction(PAGE, {}, 'registrazione_cliente');
    setStep({ ask: 'nothing' });
  };

  return {
    step,
    page,
    mode,
    typed,
    hasCredentials,
    isLockedOut,
    chooseMode: setMode,
    submitMode: () => {
      trackState(page, { step: 'inizio', step_name: 'Identificazione' });
      setStep({ ask: 'number' });
    },
    submitNumber: (number: Partial<typeof nothingTyped>) => {
      saveTyped(number);
      setStep({ ask: 'fiscalCode' });
    },
    submitFiscalCode,
    submitCode,
    submitUsername,
    submitPassword,
    goBack,
    goToLogin,
    leave: () => navigate('Prelogin'),
  };
}
