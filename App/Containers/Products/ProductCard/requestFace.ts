import type { IconName } from '../../../Components/ZynIcon';
import type { IdProduct } from '../../../Models/products';
import type { GenericProduct } from '../genericProducts';
import type { Face } from './face';

const icons: Partial<Record<IdProduct, IconName>> = {
  C_COR: 'icon-zyner-contocorrente',
  C_DEP: 'icon-zyner-contodeposito',
  CA: 'icon-zyner-carta',
  PP: 'icon-zyner-prestiti',
  CQS: 'icon-zyner-cessionedelquinto',
  POLIZ_LIB: 'icon-zyner-polizzalibera',
  ASS: 'icon-zyner-assicurazioni',
};

export const requestFace = ({ product }: GenericProduct<'REQUEST_IN_PROGRESS'>): Face => ({
  name: product.summary,
  icon: product.productType && icons[product.productType],
  rows: [],
  state: { text: 'Richiesta in corso', variant: 'temporary' },
  button: 'Controlla la tua richiesta',
  disabled: true,
});
