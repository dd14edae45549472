import type { TokenOnDevice } from '../Models/customer';

/** The token with which this customer signs: its nickname is a name of their own, "@", identifier and agreement. */
export const tokenOf = (
  tokens: TokenOnDevice[],
  customer: { customerIdentifier: string; agreement: string },
): TokenOnDevice | undefined =>
  tokens.find(({ nickname }) => nickname.split('@')[1] === customer.customerIdentifier + customer.agreement);
