import type { UserState } from '../Store/userSlice';
import { pages } from './trackingPages';
import type { Page } from './trackingPages';
import { errorReport, stateReports } from './trackingReports';
import type { PageName, StateOptions } from './trackingReports';

const user = {
  products: {
    bankAccountLight: [{ dossierNumber: '77', dealerCompany: 'Z1', dealerCode: '009' }],
    revolvingAccountLight: [{ dossierNumber: '88', dealerCompany: 'Z1' }],
  },
  bauProducts: [{ idPratica: '88' }],
  ndg: '9001',
  agreement: '45',
  customerIdentifier: '123',
  sessionId: '0123abcd-4567-89ab-cdef-0123456789ab',
  trackingSelectedDossierNumber: '77',
} as Partial<UserState> as UserState;
const moment = { user, now: 1700000000000 };

const report = (page: PageName, options: StateOptions = {}) => {
  const [state, action] = stateReports(page, options, moment);
  return { name: state?.name, data: state?.data ?? {}, action };
};

const activation = 'homebanking.prodotti.cartaDiCredito.attivaCarta';

test('a page’s report has the customer, the product and the page’s place in the tree', () => {
  expect(report(activation)).toEqual({
    name: 'homebanking:prodotti:carta-di-credito:attiva-carta',
    action: undefined,
    data: {
      is_app: 'true',
      currencyCode: 'EUR',
      id_piano_finanziario: '',
      id_lead: '',
      contesto: 'homebanking',
      site_section: 'prodotti',
      site_subsection: 'carta-di-credito',
      isVirtual: true,
      content_type: 'altro',
      topic: 'carte',
      product_name: 'carta di credito',
      service_name: 'attiva carta',
      app_version: '6.0.0',
      ndg: '9001',
      cid: '45123',
      tvei: 'Z1009',
      dat_brows: '17000000000000123abcd456789abcdef0123456',
      id_pratica: '',
    },
  });
});

test.each([
  ['inizio', ':step1:inizio', { step_number: 1 }],
  [3, ':step3', { step_number: 3 }],
  [0, '', { step_number: 0 }],
  ['fine', ':fine', { process_esit: 'ok' }],
] as const)('step %s', (step, ending, expected) => {
  const { name, data } = report(activation, { step, step_name: 'Attiva\r\nla carta' });
  expect(name).toBe(`homebanking:prodotti:carta-di-credito:attiva-carta${ending}`);
  expect(data).toMatchObject({ ...expected, step_name: 'Attiva la carta' });
});

test('the action of the last step reports success, whatever the page itself reports', () => {
  const { data, action } = report(activation, {
    step: 'fine',
    step_name: 'Fatto!',
    withAction: true,
    overrideConfig: { process_esit: 'ko' },
    actionOptions: { dossierNumber: '88', overrideConfig: { step_name: 'Riepilogo' } },
  });
  expect(data).toMatchObject({ process_esit: 'ko', tvei: 'Z1009', step_name: 'Fatto!' });
  expect(action).toMatchObject({ kind: 'action', name: 'fine_richieste_ac' });
  expect(action?.data).toMatchObject({ process_esit: 'ok', id_pratica: '88', tvei: '', step_name: 'Riepilogo' });
});

test('an error report has the message that the customer saw and the bank’s code', () => {
  const { name, data } = errorReport(activation, { step_number: 2, errorMessage: 'Riprova', errorName: 'B12' }, moment);
  expect(name).toBe('errore');
  expect(data).toMatchObject({ process_esit: 'ko', step_number: 2, messaggio_errore: 'Riprova', nome_errore: 'B12' });
});

test('below some pages no report has a service name, even if the caller passes one', () => {
  const { name, data } = report('homebanking.profilo.modificaInfoUSA', { overrideConfig: { service_name: 'x' } });
  expect(name).toBe('homebanking:profilo:modifica-info-u-s-a');
  expect(data).not.toHaveProperty('service_name');
});

test('every page of the tree can be reported', () => {
  const names = (tree: Record<string, Page>, above = ''): string[] =>
    Object.entries(tree).flatMap(([key, page]) => [above + key, ...names(page.pages ?? {}, `${above}${key}.`)]);
  const all = names(pages).map((name) => report(name as PageName).data);
  expect(all).toHaveLength(388);
  expect(all.filter(({ isVirtual }) => isVirtual)).toHaveLength(49);
  expect(report('simulatorePp.finalita').data).not.toHaveProperty('topic');
});
