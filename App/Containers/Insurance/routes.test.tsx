import { opensByName } from '../../../Tests/opensByName';
import { insuranceRoutes } from './routes';

opensByName(insuranceRoutes.Auth, 'livia.corsi');
