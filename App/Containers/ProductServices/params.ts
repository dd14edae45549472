import type { ComposizioneRata } from '../../Models/loans';
import type { ProductPageParams } from './productPages';

export interface DocumentationParams extends ProductPageParams {
  /** Opened from a debit card: shows the settings of the card's account, without the button to change them. */
  debitCard?: boolean | null;
}

export interface NextInstalmentParams extends ProductPageParams {
  /** The next instalment as the calling screen has loaded it. Shown until the bank has sent newer data. */
  composizioneRata?: ComposizioneRata | null;
  /** Opens the change of a purchase's repayment type. The caller must have saved the purchase in the bank's session. */
  transactionHistory?: boolean;
  scadenza?: string | number | null;
}
