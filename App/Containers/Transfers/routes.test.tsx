import { opensByName } from '../../../Tests/opensByName';
import { transferRoutes } from './routes';

opensByName(transferRoutes.Auth);
