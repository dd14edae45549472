/** The step between the correct password and access to the accounts. */
type SecondFactor =
  | 'none'
  /** The customer first has to activate this phone as a token. */
  | 'enrolment'
  /** The customer types the code from an SMS. */
  | 'sms'
  /** The phone computes the code, either with its token or with the key from an earlier login. */
  | 'phone';

interface Situation {
  /** The bank's answer to the password: "sca-success", "OK" or any other code. */
  verdict?: string;
  /** True for customers with a bank account, who confirm with the phone's token. */
  isBancario?: boolean;
  /** For account holders: the bank knows this phone's token. For others: the phone has logged them in before. */
  isPhoneKnown: boolean;
}

export function chooseSecondFactor({ verdict, isBancario, isPhoneKnown }: Situation): SecondFactor {
  if (verdict === 'sca-success') return 'none';
  if (isBancario && !isPhoneKnown) return 'enrolment';
  return isPhoneKnown && verdict === 'OK' ? 'phone' : 'sms';
}

/** True if the error code means that the bank no longer trusts this phone. The stored login data is then useless. */
export const isPhoneRefused = (code?: string): boolean => /^00[2-9]VEV001$/.test(code ?? '');
