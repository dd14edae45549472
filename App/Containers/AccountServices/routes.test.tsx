import { opensByName } from '../../../Tests/opensByName';
import { accountServiceRoutes } from './routes';

opensByName(accountServiceRoutes.Auth);
