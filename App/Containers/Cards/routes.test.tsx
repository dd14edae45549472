import { opensByName } from '../../../Tests/opensByName';
import { cardRoutes } from './routes';

opensByName(cardRoutes.Auth);
