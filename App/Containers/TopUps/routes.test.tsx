import { opensByName } from '../../../Tests/opensByName';
import { topUpRoutes } from './routes';

opensByName(topUpRoutes.Auth);
