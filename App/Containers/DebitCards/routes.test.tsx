import { opensByName } from '../../../Tests/opensByName';
import { debitCardRoutes } from './routes';

opensByName(debitCardRoutes.Auth);
