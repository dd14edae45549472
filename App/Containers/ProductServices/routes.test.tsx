import { opensByName } from '../../../Tests/opensByName';
import { productPageRoutes } from './routes';

opensByName(productPageRoutes.Auth);
