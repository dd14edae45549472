import type { ContoType, CardType, GenericProduct, LoanCardType } from '../genericProducts';
import { accountFace } from './accountFaces';
import { cardFace } from './cardFaces';
import type { Face } from './face';
import { loanFace } from './loanFaces';
import { requestFace } from './requestFace';

export type ShownProduct = GenericProduct<ContoType | CardType | LoanCardType | 'REQUEST_IN_PROGRESS'>;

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
    default:
      return loanFace(product, small);
  }
}
