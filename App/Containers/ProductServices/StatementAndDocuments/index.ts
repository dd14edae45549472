import { productScreens } from '../productPages';
import { StatementAndDocuments } from './StatementAndDocuments';
import { statementPages } from './statementPages';

export const screens = productScreens(statementPages, StatementAndDocuments);
