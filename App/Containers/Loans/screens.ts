export { LoanOverviewScreen as LoanOverview } from './LoanOverview/LoanOverviewScreen';
