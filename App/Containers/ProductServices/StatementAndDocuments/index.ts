import { productScreens } from '../productPages';
import { statementRoutes } from '../routes';
import { StatementAndDocuments } from './StatementAndDocuments';
import { statementPages } from './statementPages';

export const screens = productScreens(statementRoutes, statementPages, StatementAndDocuments);
