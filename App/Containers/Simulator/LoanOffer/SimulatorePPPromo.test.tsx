import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '../../../../Tests/render';
import { CoverHost } from '../../../Components/CoverHost';
import type { LoanOfferPage } from '../../../Models/customer';
import { actions, store } from '../../../Store';
import { SimulatorePPPromoScreen } from './SimulatorePPPromoScreen';

function offer(page: LoanOfferPage) {
  const homepageArea = {
    home: { legal: 'Dal ${dataInizioValidita} al ${dataFineValidita}' },
    drawer: { title: 'Condizioni dal ${dataInizioValidita}', text: '<p>Vale dal ${dataInizioValidita}.</p>' },
  };
  const details = { homepageArea, detailsArea: { page } };
  const [other, first, second] = [
    { subType: 'UTI' },
    { subType: 'PP', validityStartDate: '2024-03-01', details },
    { subType: 'PP' },
  ];
  store.dispatch(actions.setLeads([other, first, second]));
  renderInApp(
    <CoverHost>
      <SimulatorePPPromoScreen />
    </CoverHost>,
  );
}

test.each<[string, LoanOfferPage['head'], texts: string[]]>([
  ['standard', { data: { rata: '99', centRata: '50' }, nameRightRata: 'per mese' }, ['99,50 € per mese', '- €', '- %']],
  ['standard', {}, ['- € al mese', 'Tan fisso - %']],
  ['compare', { data: { right: { importo: '10', centImporto: '50' } } }, ['10,50 €', '- €']],
  ['table', { data: [{}, { componentName: 'promo-rata', rata: '80' }] }, ['80 €', 'Al mese']],
  ['table', { data: [{}, { componentName: 'promo-importo' }, { componentName: 'promo-rata' }] }, ['- € al mese']],
])('the layout "%s" shows the offer’s figures', (type, head, texts) => {
  offer({ head: { ...head, type } });
  for (const text of texts) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
});

test('the page shows the first loan offer with its expiry, its terms and its known sections', async () => {
  offer({
    expireDate: Date.now() - 1_000,
    head: { type: 'Standard' },
    body: [
      { componentName: 'promo-text' },
      { componentName: 'promo-accordion', title: 'Chi può chiederlo', table: [{ col1: { title: null } }, {}] },
      { componentName: 'promo-video', title: 'Guarda' },
    ],
  });
  for (const text of ['Offerta scaduta', 'titolo']) screen.getByText(text);
  for (const text of ['Guarda', /Realizza i tuoi progetti/]) expect(screen.queryByText(text)).toBeNull();
  fireEvent.press(screen.getByText('Dal 01/03/2024 al ${dataFineValidita}'));
  for (const text of ['Condizioni dal 01/03/2024', 'Vale dal 01/03/2024.']) await screen.findByText(text);
});
