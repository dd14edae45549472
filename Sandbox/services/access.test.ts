import { enter } from '../../Tests/bankClient';
import { createBank } from '../bank';

const UPDATES = '/digitalbank/CustomerManagementMng/rest/customerManagement/V1/otpContactUpdates';

test.each([
  ['abc', false],
  ['', false],
  ['3201112223', true],
])('the bank sends codes to the phone number "%s": %s', async (newOtpContact, isAccepted) => {
  const bank = createBank();
  const call = await enter(bank, 'nora.ferri');
  const oldOtpContact = bank.find('nora.ferri')!.person.phone.replace('+39', '');
  const { data } = await call('POST', UPDATES, { oldOtpContact, newOtpContact });
  expect(!!data).toBe(isAccepted);
});
