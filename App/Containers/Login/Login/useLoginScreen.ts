import { useNavigation } from '@react-navigation/native';
import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { useDispatch } from 'react-redux';
import { useOneAtATime } from '../../../Components/useOneAtATime';
import { resetIdleSession } from '../../../Services/idleSession';
import { writeLog } from '../../../Services/logging';
import { navigate, prepareHome, switchTo } from '../../../Services/navigation';
import { waitForLogout } from '../../../Services/session';
import { removeAllCookies } from '../../../Services/sharedCalls';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import type { Credentials } from './LoginService';
import { logout } from './logout';
import { readPhone } from './phone';
import { explain } from './refusals';
import { prove, signIn } from './signIn';
import type { Next, Step, StepOf } from './steps';
import { useGreeting } from './useGreeting';

export interface LoginParams {
  /** The bank has ended the session: this screen ends the app's part of it. */
  sessionExpired?: boolean;
  /** Set after a signup: prefills the user name. */
  username?: string;
  /** Why the home could not open, for the customer to read. */
  problem?: string;
}

const EXPIRED = {
  type: 'warning',
  mainMessage: 'Sessione scaduta',
  subMessage: 'Per motivi di sicurezza devi effettuare una nuova login',
} as const;

export function useLoginScreen({ sessionExpired = false, username: newcomer, problem }: LoginParams = {}) {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<{ Login: LoginParams }, 'Login'>>();
  const biometrics = useSelector((state) => state.user.biometrics);
  const form = useForm<Credentials>({ mode: 'onChange', defaultValues: { username: '', password: '' } });
  const [step, setStep] = useState<Step>({ ask: 'credentials' });
  const [hasFailed, setHasFailed] = useState(false);
  const [reason, setReason] = useState(problem);
  const { run, isBusy } = useOneAtATime();
  const { isDirty } = useFormState({ control: form.control });
  // From the first typed letter on: earlier it would delay the form itself.
  useEffect(() => {
    if (isDirty) prepareHome();
  }, [isDirty]);
  /** The end of the previous session. A new login waits for it. */
  const cleaning = useRef<Promise<void>>(undefined);

  const follow = ({ step: asked, open, phoneNumber, closeSession }: Next) => {
    if (asked) setStep(asked);
    if (open === 'Auth') switchTo(open);
    else if (open === 'Biometrics') navigate(open, { biodataType: biometrics });
    else if (open) navigate(open, { phoneNumber });
    if (!closeSession) return;
    setHasFailed(true);
    navigation.setParams({ sessionExpired: true });
  };

  const forgetExpiry = () => navigation.setParams({ sessionExpired: false });

  /** Resolves to a message if the customer has to stay on the step. */
  const converse = async (talk: () => Promise<Next>) => {
    // Customers who log in by face or finger type nothing.
    prepareHome();
    dispatch(actions.closeFeedback());
    setReason(undefined);
    const next = await run(() => Promise.resolve(cleaning.current).then(talk).catch(explain));
    if (!next) return undefined;
    // If an expiry was reported meanwhile, it was about the previous session.
    forgetExpiry();
    setReason(next.say);
    follow(next);
    return next.step ? undefined : next.say;
  };

  const arrive = useEffectEvent(() => {
    trackState('areaPubblica.login');
    resetIdleSession();
    // After an expired session the logout still needs the cookies.
    if (!sessionExpired) cleaning.current = waitForLogout().then(removeAllCookies);
  });
  useEffect(() => arrive(), []);

  const endSession = useEffectEvent(async () => {
    // Don't cover a message that already explains why the customer is back at the login.
    const isNews = !reason && !isBusy() && !store.getState().feedback.open;
    await run(logout);
    forgetExpiry();
    if (isNews) dispatch(actions.setFeedback(EXPIRED));
  });
  useEffect(() => {
    if (sessionExpired) void endSession();
  }, [sessionExpired]);

  /** The customer may come back from the recovery with a new password. */
  const forgetFailure = useEffectEvent(() => {
    if (!reason) return;
    setReason(undefined);
    form.resetField('password');
  });
  useEffect(() => navigation.addListener('blur', () => forgetFailure()), [navigation]);

  // The screen may still be mounted, with an older user name.
  useEffect(() => {
    if (newcomer) form.reset({ username: newcomer, password: '' });
  }, [newcomer, form]);

  useGreeting({
    isDue: !sessionExpired && !hasFailed,
    newcomer,
    onKnown: (username) => {
      if (!form.getValues('username')) form.setValue('username', username, { shouldValidate: true });
    },
    onRecognised: (phone) => {
      const { username, password } = phone;
      writeLog('INFO', 'Login: Biometrics authentication');
      void converse(() => signIn(phone, { username, password, byBiometrics: true }));
    },
  });

  return {
    step,
    reason,
    form,
    submitCredentials: async (typed: Credentials) => {
      await converse(async () => {
        const credentials = { username: typed.username.trimEnd(), password: typed.password.trimEnd() };
        const phone = await readPhone(credentials.username);
        if (!phone.username) {
          writeLog('INFO', 'Login: Cambio utente');
          await logout();
        }
        return signIn(phone, credentials);
      });
    },
    submitCode: ({ attempt, answer }: StepOf<'code'>, code: string) =>
      converse(async () => prove(await readPhone(attempt.username), attempt, answer, { by: 'customer', code })),
    submitFiscalCode: async ({ attempt }: StepOf<'fiscalCode'>, fiscalCode: string) => {
      await converse(async () => signIn(await readPhone(attempt.username), { ...attempt, fiscalCode }));
    },
    goBack: () => {
      if (isBusy()) return;
      setReason(undefined);
      setStep({ ask: 'credentials' });
    },
  };
}
