import { opensByName } from '../../../Tests/opensByName';
import { loginRoutes } from './routes';

opensByName(loginRoutes.Auth);
