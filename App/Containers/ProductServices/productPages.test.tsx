import { screen } from '@testing-library/react-native';
import { logIn, startBank } from '../../../Tests/bank';
import { renderScreen } from '../../../Tests/render';

const bank = startBank();

test.each([
  'CreditCardNotificationSms',
  'CreditCardPeriodicDocumentation',
  'CreditCardWallet',
  'DebitCardWallet',
  'DebitCardLimit',
  'DebitCardAuthorizations',
  'CreditCardSkipRate',
  'BankAccountFundsTransferDepositeAccount',
  'DepositAccountDetail',
  'DepositAccountFundsTransfer',
  'DepositAccountIbanVariation',
  'DepositAccountRecurringPayment',
  'DirectCharges',
] as const)('%s offers a retry if a link names a product that the customer doesn’t have', async (route) => {
  await logIn(bank, 'marco.villa');
  await renderScreen(route, { numeroPratica: '1', dossierNumber: '1' });
  await screen.findByRole('button', { name: 'Riprova' });
});
