import type { Loan, RevolvingAccount } from '../../Models/products';
import * as product from '../../Utils/productState';
import type { GenericProduct, LoanCardType, ProductCreditoState, ProductLoanState } from './genericProducts';

export function getLoanState(loan: Pick<Loan, 'dossierPosition' | 'transferred'>): ProductLoanState {
  if (product.isPrestitoPersonaleRequestInProgress(loan)) return 'REQUEST_IN_PROGRESS';
  if (product.isPrestitoPersonaleClosed(loan)) return 'CLOSED';
  if (product.isPrestitoPersonaleCeduto(loan)) return 'SOLD';
  return product.isPrestitoPersonaleInCorso(loan) ? 'ACTIVE' : 'UNKNOWN';
}

type Line = Pick<RevolvingAccount, 'blockReason' | 'dossierPosition' | 'expirationDate'>;

export function getCrState(line: Line): ProductCreditoState | undefined {
  if (product.isCreditoRotativoClosed(line)) return 'CLOSED';
  if (product.isCreditoRotativoExpired(line)) return 'EXPIRED';
  if (product.isCreditoRotativoBlocked(line)) return 'BLOCKED';
  return product.isCreditoRotativoActive(line) ? 'IN_PROGRESS' : undefined;
}

export const getVQStateSync = (line: Line): 'ACTIVE' | 'BLOCKED' =>
  product.isTrivexBlocked(line) ? 'BLOCKED' : 'ACTIVE';

/** Is the customer using this loan or credit line? Lists show those in use first. */
export function isLoanInUse(loan: GenericProduct<LoanCardType>): boolean {
  if (loan.type === 'LC') return true;
  if (loan.type === 'CQS') return !product.isCessioneDelQuintoSaldato(loan.product);
  return loan.state === 'ACTIVE' || loan.state === 'IN_PROGRESS';
}

/** Names of Trivex lines, by the code of the shop in which the line was opened. */
const trivexNames: Record<string, string> = { LQZ: 'Brivelto Trivex', LKQ: 'Velora Trivex' };

export const getTrivexName = ({ contGener }: Pick<RevolvingAccount, 'contGener'>): string =>
  trivexNames[contGener?.reference ?? ''] ?? 'Trivex';
