import type { ComposizioneRata } from '../../Models/loans';
import type { ProductPageParams } from './productPages';

/** What the routes of some kinds of pages are told besides their product. */

export interface DocumentationParams extends ProductPageParams {
  /** An account's papers are looked at from its debit card: there they can't be changed. */
  debitCard?: boolean | null;
}

export interface NextInstalmentParams extends ProductPageParams {
  /** As whoever leads here knows it. */
  composizioneRata?: ComposizioneRata | null;
  /** A use's repayment is to be changed: the bank's session holds it. */
  transactionHistory?: boolean;
  scadenza?: string | number | null;
}
