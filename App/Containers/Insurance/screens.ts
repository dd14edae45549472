export { OndevaOverviewScreen as OndevaOverview } from './OndevaOverview/OndevaOverviewScreen';
export { PolizzeLibereDetailScreen as PolizzeLibereDetail } from './PolicyDetail/PolizzeLibereDetailScreen';
export { ModifyOndevaScreen as ModifyOndeva } from './ModifyOndeva/ModifyOndevaScreen';
export { OndevaIndoCoverageScreen as OndevaInfoCoverage } from './OndevaInfoCoverage/OndevaIndoCoverageScreen';
export { OndevaNewCoverageScreen as OndevaNewCoverage } from './OndevaNewCoverage/OndevaNewCoverageScreen';
export { OndevaDocumentsScreen as OndevaDocuments } from './OndevaDocuments/OndevaDocumentsScreen';
export { BankAccountModifyScreen as BankAccountModify } from './BankAccountModify/BankAccountModifyScreen';
export { SinisterScreen as Sinistri } from './Claims/SinisterScreen';
export { InsuranceDetails } from './InsuranceDetails/InsuranceDetails';
