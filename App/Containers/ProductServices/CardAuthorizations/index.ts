import { productScreens } from '../productPages';
import { authorizationPages } from './authorizationPages';
import { CardAuthorizations } from './CardAuthorizations';

export const screens = productScreens(authorizationPages, CardAuthorizations);
