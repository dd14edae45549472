import { useEffect } from 'react';
import { renderInApp, settle } from '../../Tests/render';
import { actions, store } from '../Store';
import { allowTracking, trackState, useTrackingSelectedDossierNumber } from './tracking';

const mockSend = jest.fn();
jest.mock('./Http/sandbox', () => ({ sendReport: (...report: unknown[]) => mockSend(...report) }));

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

test("the page view of a product's page names the product", async () => {
  function Page() {
    useEffect(() => trackState('homebanking.prodotti.cartaDiDebito'), []);
    return null;
  }
  function ProductScreen() {
    useTrackingSelectedDossierNumber('20070001');
    return <Page />;
  }
  const card = { dossierNumber: '20070001', dealerCompany: 'ZA', dealerCode: '0042' };
  store.dispatch(actions.setUserProducts({ debitCardLight: [card] }));
  allowTracking(true);
  renderInApp(<ProductScreen />);
  await settle();
  expect(JSON.stringify(mockSend.mock.calls)).toContain('"tvei":"ZA0042"');
});
