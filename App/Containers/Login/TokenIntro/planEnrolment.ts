import type { TokenOnBank } from '../../../Models/customer';
import type { EnrollmentParams } from '../TokenActivation/useEnrollmentPageScreen';

/**
 * Chooses the token that the new one replaces. The bank keeps one token per phone, so a phone with a token replaces its
 * own.
 */
export function planEnrolment(registered: TokenOnBank[], phoneIdentifier?: string): EnrollmentParams {
  // Only the first two tokens can be replaced. Customers with more tokens choose one of these two.
  const replaceable = registered.slice(0, 2);
  return {
    shouldChangeToken: registered.length >= 2,
    tokenToChange: replaceable.findLast(
      ({ physicalDeviceIdentifier }) => !!phoneIdentifier && physicalDeviceIdentifier === phoneIdentifier,
    ),
  };
}
