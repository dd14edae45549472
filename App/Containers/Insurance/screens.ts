export { OndevaOverviewScreen as OndevaOverview } from './PoliciesOverview/OndevaOverviewScreen';
export { PolizzeLibereDetailScreen as PolizzeLibereDetail } from './PolicyDetail/PolizzeLibereDetailScreen';
export { ModifyOndevaScreen as ModifyOndeva } from './PackList/ModifyOndevaScreen';
export { OndevaIndoCoverageScreen as OndevaInfoCoverage } from './PackDetail/OndevaIndoCoverageScreen';
export { OndevaNewCoverageScreen as OndevaNewCoverage } from './NewPack/OndevaNewCoverageScreen';
export { OndevaDocumentsScreen as OndevaDocuments } from './PolicyDocuments/OndevaDocumentsScreen';
export { BankAccountModifyScreen as BankAccountModify } from './PremiumAccount/BankAccountModifyScreen';
export { SinisterScreen as Sinistri } from './Claims/SinisterScreen';
export { InsuranceDetails } from './LoanAndCardInsurance/InsuranceDetails';
