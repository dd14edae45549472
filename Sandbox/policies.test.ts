/*
 * Checks how much a customer pays for a policy, and from which account. The first test changes
 * coverages day by day and compares the announced extra costs with the premium that the bank then
 * books. The second sends requests as two customers and expects another customer's account to be
 * refused.
 */
import { enter, lastCode } from '../Tests/bankClient';
import { createBank } from './bank';
import { ibanOf } from './identifiers';
import { changeCover, extraFor, newCover, newPolicy } from './policies';

/**
 * Nine in the morning, local time. A change takes effect at the following midnight, so one made on
 * day 11 counts from day 12.
 */
const january = (day: number) => new Date(2027, 0, day, 9).getTime();

/** Changes on days of January: the code of a coverage and its new level. Without a level, the coverage is cancelled. */
type Changes = [day: number, code: string, level?: string][];

// The extra costs are in cents. DG05 at level B costs 1.90 a month and runs for 20 of January's 31
// days: 190 * 20 / 31 gives 123. The last case adds two rounded shares: 140 * 25 / 31 = 113 and
// 150 * 20 / 31 = 97.
test.each<[string, Changes, number]>([
  ['a new coverage', [[11, 'DG05', 'B']], 123],
  [
    'a coverage cancelled and chosen again',
    [
      [11, 'DG01'],
      [13, 'DG01', 'M'],
    ],
    81,
  ],
  [
    'two changes of level on one day',
    [
      [11, 'DG01', 'M'],
      [11, 'DG01', 'H'],
    ],
    187,
  ],
  [
    'two changes of level in one month',
    [
      [6, 'DG01', 'M'],
      [11, 'DG01', 'H'],
    ],
    210,
  ],
])('the next premium includes the announced extra cost of %s', (_, changes, extra) => {
  const bank = createBank({ clock: { now: () => january(2) } });
  const customer = bank.find('livia.corsi')!;
  const [account] = customer.accounts;
  // Begins long before the policy's `chargedUntil`, so this coverage itself adds no extra cost to
  // the premium.
  const covers = [newCover('DG01', 'B', january(2) - 1e10)];
  const policy = newPolicy('of the test', january(2), { iban: account!.iban, covers });
  customer.policies = [policy];
  /** The announced extra costs by day and coverage. A second change on the same day replaces the first. */
  const announced: Record<string, number> = {};
  for (const [day, code, level] of changes) {
    bank.setNow(january(day));
    announced[`${day} ${code}`] = level ? extraFor(policy, code, level, january(day)) : 0;
    changeCover(policy, code, level, january(day));
  }
  // This is 1 February, past the midnight when the premium is due.
  bank.setNow(january(31) + 864e5);
  bank.catchUp();
  const premium = account!.movements.find(({ text }) => text.startsWith('PREMIO POLIZZA'));
  // Coverages with an end were replaced or cancelled and aren't part of February's price.
  // Subtracting the others from the premium leaves the extra cost.
  const monthly = policy.covers.reduce((sum, { price, until }) => sum + (until ? 0 : price * 100), 0);
  const taken = -(premium?.cents ?? 0) - Math.round(monthly);
  expect([taken, Object.values(announced).reduce((sum, cents) => sum + cents, 0)]).toEqual([extra, extra]);
});

const ODV = '/digitalbank/OndevaMng/rest/ondeva/V1';

test('the premium is never taken from another customer’s account', async () => {
  const bank = createBank();
  const tullio = bank.find('tullio.neri')!;
  const livia = bank.find('livia.corsi')!;
  const [foreign, own] = [livia.accounts[0]!.iban, livia.accounts[1]!.iban];
  const call = await enter(bank, 'livia.corsi');
  const isTaken = async (iban: string) => !!(await call('GET', `${ODV}/readIban?iban=${iban}`)).data;
  const other = bank.find('marta.serra')!.accounts[0]!.iban;
  expect([await isTaken(own), await isTaken(ibanOf('elsewhere', { abi: '05888' })), await isTaken(other)]).toEqual([
    true,
    true,
    false,
  ]);

  // Requests that change a coverage contain the paying account as well.
  const change = await enter(bank, 'tullio.neri');
  const policy = tullio.policies[0]!;
  const before = policy.iban;
  const { data } = await change('POST', `${ODV}/prepareOTP`, {
    insuranceNumber: policy.dossierNumber,
    changeEventType: 'VARIAZIONE',
  });
  const answer = await change(
    'POST',
    `${ODV}/checkInsuranceChange`,
    {
      typeEvent: { code: 'VP' },
      product: [
        { productPricing: [{ codeWarranty: 'DG05', codeWarrantyFather: '3', awardsLevels: [{ level: 'M' }] }] },
      ],
      an: { iban: foreign },
    },
    { 'x-rsacorrelationid': data.correlationId, 'x-otp': lastCode(bank), 'x-pin': lastCode(bank) },
  );
  // The error alone wouldn't show that the policy kept its old account.
  expect([answer.errors?.[0]?.errorCode, policy.iban]).toEqual(['G001', before]);
});
