import { opensByName } from '../../../Tests/opensByName';
import { profileRoutes } from './routes';

opensByName(profileRoutes.Auth);
