import type { TokenOnDevice } from '../Models/customer';

/**
 * The token with which this customer signs: its nickname is a name of their own, "@", identifier and agreement. The name
 * may hold an "@" as well.
 */
export const tokenOf = (
  tokens: TokenOnDevice[],
  customer: { customerIdentifier: string; agreement: string },
): TokenOnDevice | undefined =>
  tokens.find(({ nickname }) => nickname.endsWith(`@${customer.customerIdentifier}${customer.agreement}`));
