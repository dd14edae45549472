import type { ProductPageParams } from './productPages';

/** What the routes of some kinds of pages are told besides their product. */

export interface DocumentationParams extends ProductPageParams {
  /** An account's papers are looked at from its debit card: there they can't be changed. */
  debitCard?: boolean | null;
}
