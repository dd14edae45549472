/** What stands between the right password and the customer's accounts. */
type SecondFactor =
  | 'none'
  /** The phone is to become the customer's token first. */
  | 'enrolment'
  /** The customer types a code. */
  | 'sms'
  /** The phone answers by itself: with its token, or with the key from an earlier login. */
  | 'phone';

interface Situation {
  /** The bank's word on the password: "sca-success", "OK", or anything else. */
  verdict?: string;
  /** Holds an account, and confirms with the phone's token. */
  isBancario?: boolean;
  /** The phone's token is one that the bank knows; for customers without an account: the phone has logged them in before. */
  isPhoneKnown: boolean;
}

export function chooseSecondFactor({ verdict, isBancario, isPhoneKnown }: Situation): SecondFactor {
  if (verdict === 'sca-success') return 'none';
  if (isBancario && !isPhoneKnown) return 'enrolment';
  return isPhoneKnown && verdict === 'OK' ? 'phone' : 'sms';
}

/** The bank trusts this phone no more: whatever it remembers of the customer is void. */
export const isPhoneRefused = (code?: string): boolean => /^00[2-9]VEV001$/.test(code ?? '');
