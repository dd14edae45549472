import { opensByName } from '../../../Tests/opensByName';
import { supportRoutes } from './routes';

opensByName(supportRoutes.Auth);
