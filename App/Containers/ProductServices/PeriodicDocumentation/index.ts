import { productScreens } from '../productPages';
import { documentationRoutes } from '../routes';
import { documentationPages } from './documentationPages';
import { PeriodicDocumentation } from './PeriodicDocumentation';

export const screens = productScreens(documentationRoutes, documentationPages, PeriodicDocumentation);
