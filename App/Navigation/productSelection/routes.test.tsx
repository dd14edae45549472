import { opensByName } from '../../../Tests/opensByName';
import { routesOfDrawers } from './index';

opensByName(routesOfDrawers);
