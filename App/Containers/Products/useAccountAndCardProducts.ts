import { useAccountProducts } from './useAccountProducts';
import { useCardProducts } from './useCardProducts';

/** The customer's accounts and cards as the bank has listed them, for the screens that show both. */
export const useAccountAndCardProducts = () => ({
  genericContoProducts: useAccountProducts(),
  genericCardProducts: useCardProducts(),
});
