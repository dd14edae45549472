import { chooseSecondFactor, isPhoneRefused } from './secondFactor';

test.each`
  customer                                 | isBancario | isPhoneKnown | verdict          | expected
  ${'anyone whom the bank trusts already'} | ${true}    | ${false}     | ${'sca-success'} | ${'none'}
  ${'account, no token on this phone'}     | ${true}    | ${false}     | ${'OK'}          | ${'enrolment'}
  ${'account, token'}                      | ${true}    | ${true}      | ${'OK'}          | ${'phone'}
  ${'account, token, code wanted'}         | ${true}    | ${true}      | ${'SMS'}         | ${'sms'}
  ${'card, known phone'}                   | ${false}   | ${true}      | ${'OK'}          | ${'phone'}
  ${'card, known phone, code wanted'}      | ${false}   | ${true}      | ${'SMS'}         | ${'sms'}
  ${'card, new phone'}                     | ${false}   | ${false}     | ${'OK'}          | ${'sms'}
  ${'an answer without a word'}            | ${false}   | ${true}      | ${undefined}     | ${'sms'}
`('$customer: $expected', ({ expected, ...situation }) => {
  expect(chooseSecondFactor(situation)).toBe(expected);
});

test('eight codes make the phone forget its customer', () => {
  const codes = ['001', '002', '009', '010'].map((service) => `${service}VEV001`);
  expect(codes.filter(isPhoneRefused)).toEqual(['002VEV001', '009VEV001']);
  expect(isPhoneRefused('002VEV004')).toBe(false);
});
