export { OndevaOverviewScreen as OndevaOverview } from './OndevaOverview/OndevaOverviewScreen';
export { PolizzeLibereDetailScreen as PolizzeLibereDetail } from './PolicyDetail/PolizzeLibereDetailScreen';
export { ModifyOndevaScreen as ModifyOndeva } from './ModifyOndeva/ModifyOndevaScreen';
export { OndevaIndoCoverageScreen as OndevaInfoCoverage } from './OndevaInfoCoverage/OndevaIndoCoverageScreen';
export { OndevaNewCoverageScreen as OndevaNewCoverage } from './OndevaNewCoverage/OndevaNewCoverageScreen';
