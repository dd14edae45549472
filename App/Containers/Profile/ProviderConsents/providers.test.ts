import { buildThirdPartLists, isRevocable } from './providers';
import type { Consent, Provider } from './providers';

const funds = (consentStatus: string, lastActionDate = ''): Consent => ({
  consentType: 'CONFERMAFONDI',
  consentStatus,
  lastActionDate,
});

test.each<[string, Provider, boolean]>([
  ['without a list of consents', { id: '1' }, true],
  ['without consents', { id: '1', consens: [] }, true],
  ['with a running one', { id: '1', consens: [funds('valid')] }, false],
  ['with one on its way', { id: '1', consens: [funds('received')] }, false],
  ['with one that has ended beside it', { id: '1', consens: [funds('valid'), funds('expired')] }, true],
  ['with another kind', { id: '1', consens: [{ consentType: 'INFORMATIVA', consentStatus: 'expired' }] }, false],
  ['that the bank has not registered', { consens: [funds('valid')] }, true],
  ['valid in words', { consens: [funds('Valido')] }, false],
])('a provider %s is offered: %s', (_, provider, expected) => {
  expect(buildThirdPartLists([{ tppName: 'A', ...provider }]).offered).toHaveLength(expected ? 1 : 0);
});

test('consents of all providers stand in one list, the newest first; a provider is offered once', () => {
  const { consents, offered } = buildThirdPartLists([
    { tppName: 'A', consens: [funds('expired', '2024-01-02'), funds('expired', '2024-03-02')] },
    { tppName: 'B', consens: [funds('expired', '2024-02-02')] },
    { tppName: 'A' },
  ]);
  expect(consents.map(({ tppName, lastActionDate }) => [tppName, lastActionDate])).toEqual([
    ['A', '2024-03-02'],
    ['B', '2024-02-02'],
    ['A', '2024-01-02'],
  ]);
  expect(offered.map(({ tppName }) => tppName)).toEqual(['A', 'B']);
});

test.each([
  ['VALID', true],
  ['received', true],
  ['EXPIRED', false],
  [undefined, false],
])('a consent that is %s can be taken back: %s', (consentStatus, expected) => {
  expect(isRevocable({ consentStatus })).toBe(expected);
});
