import type { Credentials, LoginAnswer } from './LoginService';

export interface Attempt extends Credentials {
  fiscalCode?: string;
  /** The customer has used face or fingerprint recognition, and the app has filled in the saved credentials. */
  byBiometrics?: boolean;
}

/** The current step of the login screen, with the data that the customer has entered so far. */
export type Step =
  | { ask: 'credentials' }
  /** The code that the bank sends by SMS. */
  | { ask: 'code'; attempt: Attempt; answer: LoginAnswer }
  /** The fiscal code, which the bank requires after too many wrong passwords. */
  | { ask: 'fiscalCode'; attempt: Attempt };

export type StepOf<Ask extends Step['ask']> = Extract<Step, { ask: Ask }>;

/** The result of a login request: a message, the next step or the next screen. */
export interface Next {
  message?: string;
  /** The bank has refused what the customer has typed. After other failures, the customer can send the same again. */
  isRefused?: boolean;
  step?: Step;
  open?: 'RivedoTokenIntro' | 'Biometrics' | 'Auth';
  /** Passed to the screen `RivedoTokenIntro`: the phone number to which the bank sends the activation code. */
  phoneNumber?: string | null;
  /** The open session at the bank must be closed before the customer can try again. */
  closeSession?: boolean;
}
