import { opensByName } from '../../../Tests/opensByName';
import { ownTransferRoutes } from './routes';

opensByName(ownTransferRoutes.Auth);
