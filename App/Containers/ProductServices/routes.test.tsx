import { opensByName } from '../../../Tests/opensByName';
import { cardDrawerRoutes } from './CardDrawers/routes';
import { promotionRoutes } from './Promotions/routes';
import { productPageRoutes } from './routes';

opensByName({ ...cardDrawerRoutes.Auth, ...promotionRoutes.Auth, ...productPageRoutes.Auth });
