import { opensByName } from '../../../Tests/opensByName';
import { messageRoutes } from './routes';

opensByName(messageRoutes.Auth);
