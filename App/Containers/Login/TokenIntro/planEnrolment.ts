import type { TokenOnBank } from '../../../Models/customer';
import type { EnrollmentParams } from '../TokenActivation/useEnrollmentPageScreen';

/**
 * Which of the customer's tokens the new one takes the place of. The bank keeps one for each phone: a phone that has one
 * already replaces its own.
 */
export function planEnrolment(registered: TokenOnBank[], phoneIdentifier?: string): EnrollmentParams {
  // Of more than two the customer chooses among the first two, and only these can give way.
  const replaceable = registered.slice(0, 2);
  return {
    shouldChangeToken: registered.length >= 2,
    tokenToChange: replaceable.findLast(
      ({ physicalDeviceIdentifier }) => !!phoneIdentifier && physicalDeviceIdentifier === phoneIdentifier,
    ),
  };
}
