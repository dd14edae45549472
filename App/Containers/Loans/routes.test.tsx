import { opensByName } from '../../../Tests/opensByName';
import { loanRoutes } from './routes';

opensByName(loanRoutes.Auth, 'sara.galli');
