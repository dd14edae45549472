export { OndevaOverviewScreen as OndevaOverview } from './OndevaOverview/OndevaOverviewScreen';
