import { settle } from '../../Tests/render';

const mockSend = jest.fn();
jest.mock('./Http/sandbox', () => ({ sendReport: () => mockSend() }));

test.each([
  ['sent if the customer has agreed', true, 1],
  ['dropped if not', false, 0],
])('reports wait until the stored consent has been read, and are %s', async (_, answer, expected) => {
  await jest.isolateModulesAsync(async () => {
    const [tracking] = await Promise.all([import('./tracking'), import('./trackingReports')]);
    tracking.trackState('areaPubblica.login');
    await settle();
    expect(mockSend).not.toHaveBeenCalled();
    tracking.allowTracking(answer);
    await settle();
    expect(mockSend).toHaveBeenCalledTimes(expected);
  });
  mockSend.mockClear();
});
