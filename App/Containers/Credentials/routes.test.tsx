import { opensByName } from '../../../Tests/opensByName';
import { credentialRoutes } from './routes';

opensByName(credentialRoutes.Auth);
