import { opensByName } from '../../../Tests/opensByName';
import { creditCardRoutes } from './routes';

opensByName(creditCardRoutes.Auth);
