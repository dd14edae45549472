import { useAccountProducts } from './useAccountProducts';
import { useCardProducts } from './useCardProducts';

export const useAccountAndCardProducts = () => ({
  genericContoProducts: useAccountProducts(),
  genericCardProducts: useCardProducts(),
});
