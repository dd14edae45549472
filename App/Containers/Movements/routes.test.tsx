import { opensByName } from '../../../Tests/opensByName';
import { movementRoutes } from './routes';

opensByName(movementRoutes.Auth);
