import { chooseSecondFactor, isPhoneRefused } from './secondFactor';

test.each`
  customer                             | isBancario | isPhoneKnown | verdict          | expected
  ${'customer whom the bank trusts'}   | ${true}    | ${false}     | ${'sca-success'} | ${'none'}
  ${'account, no token on this phone'} | ${true}    | ${false}     | ${'OK'}          | ${'enrolment'}
  ${'account, token'}                  | ${true}    | ${true}      | ${'OK'}          | ${'phone'}
  ${'account, token, code wanted'}     | ${true}    | ${true}      | ${'SMS'}         | ${'sms'}
  ${'card, known phone'}               | ${false}   | ${true}      | ${'OK'}          | ${'phone'}
  ${'card, known phone, code wanted'}  | ${false}   | ${true}      | ${'SMS'}         | ${'sms'}
  ${'card, new phone'}                 | ${false}   | ${false}     | ${'OK'}          | ${'sms'}
  ${'answer without a verdict'}        | ${false}   | ${true}      | ${undefined}     | ${'sms'}
`('$customer: $expected', ({ expected, ...situation }) => {
  expect(chooseSecondFactor(situation)).toBe(expected);
});

test('only eight error codes mean that the bank no longer trusts the phone', () => {
  const codes = ['001', '002', '009', '010'].map((service) => `${service}VEV001`);
  expect(codes.filter(isPhoneRefused)).toEqual(['002VEV001', '009VEV001']);
  expect(isPhoneRefused('002VEV004')).toBe(false);
});
