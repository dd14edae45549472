import { opensByName } from '../../../Tests/opensByName';
import { lifestyleRoutes } from './routes';

opensByName(lifestyleRoutes.Auth);
