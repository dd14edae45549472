/*
 * Checks that the number check and the top-up order agree on which phone numbers are mobile ones,
 * including numbers with hidden digits.
 */
import { enter } from '../../Tests/bankClient';
import { createBank } from '../bank';
import { encipher } from '../encipher';

const TOP_UPS = '/digitalbank/phonecardtopup/rest/phoneCardTopUp/V1';

test.each([
  ['abc', false],
  ['0331234567', false],
  ['3201112223', true],
  ['320***2223', true],
])('customers can top up the phone number "%s": %s', async (number, isAccepted) => {
  const bank = createBank();
  const call = await enter(bank, 'nora.ferri');
  const verified = await call('GET', `${TOP_UPS}/recharges/${number}?siaCode=80179`);
  // Amount and account are valid in each case, so only the number can make the order fail.
  const prepared = await call('POST', `${TOP_UPS}/topups`, {
    topUp: {
      receiverNumber: { rivedoNumber: number },
      rechargeSize: { amount: '10.00' },
      senderCurrentAccount: { iban: encipher(bank.find('nora.ferri')!.accounts[0]!.iban) },
    },
  });
  // Comparing both results at once shows which of the two requests disagrees.
  expect([!!verified.data, !!prepared.data]).toEqual([isAccepted, isAccepted]);
});
