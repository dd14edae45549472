import { opensByName } from '../../Tests/opensByName';
import { developerRoutes } from './routes';

opensByName(developerRoutes.Auth);
