export { TolvenaDetailScreen as TolvenaDetail } from './Tolvena/TolvenaDetailScreen';
export { TolvenaIndexScreen as TolvenaIndex } from './Tolvena/TolvenaIndexScreen';
export { TolvenaInstallmentsScreen as TolvenaInstallments } from './TolvenaInstallments/TolvenaInstallmentsScreen';
