import { opensByName } from '../../../Tests/opensByName';
import { directDebitRoutes } from './routes';

opensByName(directDebitRoutes.Auth);
