export {
  DebitCardBicantoScreen as DebitCardBicanto,
  DepositAccountBicantoScreen as Bicanto,
  DepositAccountBicantoScreen as DepositAccountBicanto,
} from './Bicanto/BicantoScreen';
export { TolvenaDetailScreen as TolvenaDetail } from './Tolvena/TolvenaDetailScreen';
export { TolvenaIndexScreen as TolvenaIndex } from './Tolvena/TolvenaIndexScreen';
export { TolvenaInstallmentsScreen as TolvenaInstallments } from './TolvenaInstallments/TolvenaInstallmentsScreen';
export { UlvestaScreen as Ulvesta } from './Ulvesta/UlvestaScreen';
