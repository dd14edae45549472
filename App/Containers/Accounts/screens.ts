import type { PageName } from '../../Services/tracking';
import { detailPages } from '../ProductServices/ProductDetail/detailPages';
import { productScreen } from '../ProductServices/productPages';
import { BankAccountDetailScreen } from './AccountDetail/BankAccountDetailScreen';
import { DepositAccountDetailScreen } from './AccountDetail/DepositAccountDetailScreen';
import { BankAccountCheckIssuanceScreen } from './BankersDraft/BankAccountCheckIssuanceScreen';
import { BankAccountSisalPaymentScreen } from './CashDeposit/BankAccountSisalPaymentScreen';
import { DepositAccountFundsTransferScreen } from './DepositWithdrawal/DepositAccountFundsTransferScreen';
import { DepositAccountIbanVariationScreen } from './LinkedAccount/DepositAccountIbanVariationScreen';
import { DepositAccountRecurringPaymentScreen } from './RecurringDeposit/DepositAccountRecurringPaymentScreen';
import { BankAccountFundsTransferDepositeAccountScreen } from './ThresholdSweep/BankAccountFundsTransferDepositeAccountScreen';
import { BankAccountWagesCreditingOperationScreen } from './WagesCrediting/BankAccountWagesCreditingOperationScreen';

export {
  DebitCardBicantoScreen as DebitCardBicanto,
  DepositAccountBicantoScreen as Bicanto,
  DepositAccountBicantoScreen as DepositAccountBicanto,
} from './RoundUps/BicantoScreen';
export { TolvenaDetailScreen as TolvenaDetail } from './CreditLine/TolvenaDetailScreen';
export { TolvenaIndexScreen as TolvenaIndex } from './CreditLine/TolvenaIndexScreen';
export { TolvenaInstallmentsScreen as TolvenaInstallments } from './PayInInstalments/TolvenaInstallmentsScreen';
export { UlvestaScreen as Ulvesta } from './BankSwitch/UlvestaScreen';

export const BankAccountDetail = productScreen(detailPages.BankAccountDetail, BankAccountDetailScreen);
export const DepositAccountDetail = productScreen(detailPages.DepositAccountDetail, DepositAccountDetailScreen);

const servicePage = (page: PageName, product: 'C_COR' | 'C_DEP' = 'C_COR') => ({ product, page });

export const BankAccountSisalPayment = productScreen(
  servicePage('homebanking.prodotti.contoCorrente.versamentoContanti'),
  BankAccountSisalPaymentScreen,
);
export const BankAccountFundsTransferDepositeAccount = productScreen(
  servicePage('homebanking.prodotti.contoCorrente.darvessa'),
  BankAccountFundsTransferDepositeAccountScreen,
);
export const BankAccountCheckIssuance = productScreen(
  servicePage('homebanking.prodotti.contoCorrente.assegnoCircolare'),
  BankAccountCheckIssuanceScreen,
);
export const BankAccountWagesCreditingOperation = productScreen(
  servicePage('homebanking.prodotti.contoCorrente.accreditoStipendioPensione'),
  BankAccountWagesCreditingOperationScreen,
);

export const DepositAccountRecurringPayment = productScreen(
  servicePage('homebanking.prodotti.contoDeposito.versamentoRicorrente', 'C_DEP'),
  DepositAccountRecurringPaymentScreen,
);
export const DepositAccountFundsTransfer = productScreen(
  servicePage('homebanking.prodotti.contoDeposito.trasferimentoFondi', 'C_DEP'),
  DepositAccountFundsTransferScreen,
);
export const DepositAccountIbanVariation = productScreen(
  servicePage('homebanking.prodotti.contoDeposito.variazioneIban', 'C_DEP'),
  DepositAccountIbanVariationScreen,
);
