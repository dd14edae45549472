import { productScreens } from '../productPages';
import { documentationPages } from './documentationPages';
import { PeriodicDocumentation } from './PeriodicDocumentation';

export const screens = productScreens(documentationPages, PeriodicDocumentation);
