import { opensByName } from '../../../Tests/opensByName';
import { promotionRoutes } from './routes';

opensByName(promotionRoutes.Auth);
