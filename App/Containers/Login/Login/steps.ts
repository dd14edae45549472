import type { Credentials, LoginAnswer } from './LoginService';

export interface Attempt extends Credentials {
  fiscalCode?: string;
  /** The customer has shown face or finger, and the phone has filled in the rest. */
  byBiometrics?: boolean;
}

/** What the screen asks of the customer, with what they have given so far. */
export type Step =
  | { ask: 'credentials' }
  /** It is on its way to them by SMS. */
  | { ask: 'code'; attempt: Attempt; answer: LoginAnswer }
  /** After too many wrong passwords. */
  | { ask: 'fiscalCode'; attempt: Attempt };

export type StepOf<Ask extends Step['ask']> = Extract<Step, { ask: Ask }>;

/** What the customer meets next. */
export interface Next {
  /** Something went wrong. */
  say?: string;
  step?: Step;
  open?: 'RivedoTokenIntro' | 'Biometrics' | 'Auth';
  /** For the code that the first of these asks for. */
  phoneNumber?: string | null;
  /** What is open at the bank has to be closed before the customer tries again. */
  closeSession?: boolean;
}
