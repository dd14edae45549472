import type { CardType, ContoType, GenericProduct } from './genericProducts';
import { useAccountProducts } from './useAccountProducts';
import { useCardProducts } from './useCardProducts';

/**
 * The customer's accounts and cards for the screens that show both, in two lists. Each screen has its own; they hold what
 * the bank has listed at once, and more as it is asked for:
 *
 *     const { genericCardProducts, getCardState } = useAccountAndCardProducts();
 *     genericCardProducts.map((card) => <ProductCard key={card.id} product={card} … />)
 *
 * What is asked for rejects when the bank fails, and changes nothing then.
 */
export function useAccountAndCardProducts() {
  const { getAccountTransactions, resetAccounts, ...accounts } = useAccountProducts();
  const { getCardTransactions, resetCards, ...cards } = useCardProducts();

  /** The latest movements, once; with `more` an account's next page. */
  async function getGenericProductTransactions(
    product: GenericProduct<ContoType | CardType | 'REQUEST_IN_PROGRESS'>,
    { more = false } = {},
  ): Promise<void> {
    if (product.type === 'C_COR' || product.type === 'C_DEP') await getAccountTransactions(product, { more });
    else if (product.type !== 'REQUEST_IN_PROGRESS') await getCardTransactions(product);
  }

  /** Movements, pauses and deliveries may have changed: they are asked for anew, and stay on the screen until then. */
  function resetState(): void {
    resetAccounts();
    resetCards();
  }

  return { ...accounts, ...cards, getGenericProductTransactions, resetState };
}
