import { opensByName } from '../../../Tests/opensByName';
import { taxRoutes } from './routes';

opensByName(taxRoutes.Auth);
