import { opensByName } from '../../../Tests/opensByName';
import { slipRoutes } from './routes';

opensByName(slipRoutes.Auth);
