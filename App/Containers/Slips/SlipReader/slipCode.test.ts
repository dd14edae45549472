import { readSlipCode } from './slipCode';

const slip = (account: string, amount = '0000012345') => `18301234567890123456${account}10${amount}3896`;

test.each([
  // Account numbers that start with four zeros are read without them.
  [
    slip('12000012345678'),
    { codeline: '301234567890123456', ccPostale: '12345678', importo: 12_345, tipologia: '896' },
  ],
  [
    slip('12001011136627'),
    { codeline: '301234567890123456', ccPostale: '001011136627', importo: 12_345, tipologia: '896' },
  ],
  [slip('12000012345678', '0000000000'), expect.objectContaining({ importo: 0 })],
  [slip('12000012345678', '00000001A5'), expect.objectContaining({ importo: 1 })],
  [slip('12000012345678', ' 000012345'), undefined],
  [slip('12000012345678', '-000012345'), undefined],
  [slip('12000012-45678'), undefined],
  [slip('12000012345678').slice(0, 47), undefined],
  [slip('12000012345678').slice(0, 48), expect.objectContaining({ tipologia: '8' })],
  [slip('12000012345678').replace('3012', '3 12'), undefined],
  [`pagopa|002|${slip('12000012345678')}`, undefined],
])('reads the code "%s"', (text, expected) => {
  expect(readSlipCode(text)).toEqual(expected);
});
