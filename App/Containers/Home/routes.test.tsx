import { opensByName } from '../../../Tests/opensByName';
import { homeRoutes } from './routes';

opensByName(
  homeRoutes({ loan: () => null, INSURANCES: () => null, PROMOTIONS: () => null }, async () => () => null).Auth,
);
