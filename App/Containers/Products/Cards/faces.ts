import type { GenericProduct } from '../genericProducts';
import { accountFace } from './accountFaces';
import { cardFace } from './cardFaces';
import type { Face } from './face';
import { requestFace } from './requestFace';

export type ShownProduct = GenericProduct<'C_COR' | 'C_DEP' | 'CA' | 'C_DEB' | 'REQUEST_IN_PROGRESS'>;

/** What a product's card says; `small` as on the home. */
export function faceOf(product: ShownProduct, small: boolean): Face {
  switch (product.type) {
    case 'C_COR':
    case 'C_DEP':
      return accountFace(product, small);
    case 'CA':
    case 'C_DEB':
      return cardFace(product, small);
    case 'REQUEST_IN_PROGRESS':
      return requestFace(product);
  }
}
