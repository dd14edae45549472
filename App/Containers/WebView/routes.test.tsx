import { opensByName } from '../../../Tests/opensByName';
import { webViewRoutes } from './routes';

opensByName(webViewRoutes.Auth);
