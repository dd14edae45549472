import type { GenericProduct } from '../genericProducts';
import { accountFace } from './accountFaces';
import { cardFace } from './cardFaces';
import type { Face } from './face';
import { insuranceFace, policyFace } from './insuranceFaces';
import { loanFace } from './loanFaces';
import { requestFace } from './requestFace';

/** The content of a product's card. `small`: the version for the home. */
export function faceOf(product: GenericProduct, small: boolean): Face {
  switch (product.type) {
    case 'C_COR':
    case 'C_DEP':
      return accountFace(product, small);
    case 'CA':
    case 'C_DEB':
      return cardFace(product, small);
    case 'POLIZ_LIB':
      return policyFace(product, small);
    case 'ASS':
      return insuranceFace(product, small);
    case 'REQUEST_IN_PROGRESS':
      return requestFace(product);
    default:
      return loanFace(product, small);
  }
}
