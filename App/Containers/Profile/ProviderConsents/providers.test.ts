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
  ['with a valid consent', { id: '1', consens: [funds('valid')] }, false],
  ['with a valid consent in upper case', { id: '1', consens: [funds('VALID')] }, false],
  ['with a received consent', { id: '1', consens: [funds('received')] }, false],
  ['with a valid and an expired consent', { id: '1', consens: [funds('valid'), funds('expired')] }, true],
  [
    'with a consent of another type',
    { id: '1', consens: [{ consentType: 'INFORMATIVA', consentStatus: 'expired' }] },
    false,
  ],
  ['that the bank has not registered', { consens: [funds('valid')] }, true],
  ['with a consent in the state "Valido"', { consens: [funds('Valido')] }, false],
])('a provider %s is offered: %s', (_, provider, expected) => {
  expect(buildThirdPartLists([{ tppName: 'A', ...provider }]).offered).toHaveLength(expected ? 1 : 0);
});

test('the consents of all providers form one list, newest first, and each provider is offered once', () => {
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
])('a consent in the state %s can be revoked: %s', (consentStatus, expected) => {
  expect(isRevocable({ consentStatus })).toBe(expected);
});
