import { opensByName } from '../../../Tests/opensByName';
import { accountRoutes } from './routes';

opensByName(accountRoutes.Auth, 'alma.ricci');
