import type { TokenOnDevice } from '../Models/customer';

/**
 * Finds the customer's token on this phone. A token's nickname is a name chosen by the customer, "@", the customer's
 * identifier and the agreement. The chosen name can contain an "@", too.
 */
export const tokenOf = (
  tokens: TokenOnDevice[],
  customer: { customerIdentifier: string; agreement: string },
): TokenOnDevice | undefined =>
  tokens.find(({ nickname }) => nickname.endsWith(`@${customer.customerIdentifier}${customer.agreement}`));
