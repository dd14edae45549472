import { opensByName } from '../../../Tests/opensByName';
import { simulatorRoutes } from './routes';

opensByName(simulatorRoutes.Auth);
