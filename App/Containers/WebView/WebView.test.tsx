import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import CookieManager from '@preeternal/react-native-cookie-manager';
import { logIn, startBank } from '../../../Tests/bank';
import { renderScreen } from '../../../Tests/render';
import * as files from '../../Device/files';
import { allowTracking } from '../../Services/tracking';
import { store } from '../../Store';
import { settings } from '../../Utils/settings';

const bank = startBank();
const opened: string[] = [];

beforeEach(async () => {
  await logIn(bank, 'mario.rossi');
  opened.length = 0;
  jest.spyOn(files, 'openDocument').mockImplementation(async ({ name }) => opened.push(name) > 0);
});

const open = async (uri: string) => {
  await renderScreen('WebView', { props: { uri, bigTitle: 'Aiuto', backButtonText: 'Indietro' } });
  return screen.findByLabelText('Aiuto');
};

const sendMessage = (page: Awaited<ReturnType<typeof open>>, kind: string, content: object, url: string) =>
  act(() => void fireEvent(page, 'message', { nativeEvent: { data: kind + JSON.stringify(content), url } }));

const form = (action: string) => ({ inputs: [{ name: 'pratica', value: 'R&D' }], method: 'POST', action });

test('the bank’s pages get the app’s cookies and visitor ID, pages of other sites get nothing', async () => {
  allowTracking(true);
  const page = await open(`${settings.baseURL}/prova/aiuto?x=1`);
  expect(page.props.source.uri).toMatch(/\/prova\/aiuto\?x=1&visitor=[\da-f-]{36}$/);
  expect(Object.keys(await CookieManager.get(settings.baseURL))).toEqual(
    expect.arrayContaining(['x-app-version', 'OptanonAlertBoxClosed', 'OptanonConsent', 'dint-session-id', 'dint-id']),
  );
  screen.unmount();

  const otherSite = await open('http://partner.example/a');
  expect(otherSite.props.source.uri).toBe('https://partner.example/a');
  expect(await CookieManager.get('https://partner.example')).toEqual({});
  allowTracking(false);
});

test('documents that a page sends to the app open under their names', async () => {
  const url = `${settings.baseURL}/prova/contratto`;
  const page = await open(url);
  await sendMessage(page, 'filedownload-', form('/prova/contratto'), url);
  await waitFor(() => expect(opened).toEqual(['contratto.pdf']));
  await sendMessage(page, 'filedownloadblob-', { error: null, base64String: btoa('%PDF-1.4') }, url);
  await waitFor(() => expect(opened).toEqual(['contratto.pdf', 'documento.pdf']));
  expect(page.props.onShouldStartLoadWithRequest({ url: `${settings.baseURL}/prova/estratto.pdf` })).toBe(false);
  await waitFor(() => expect(opened).toEqual(['contratto.pdf', 'documento.pdf', 'estratto.pdf']));
});

test('a failed download shows a message, and the page stays open', async () => {
  const url = `${settings.baseURL}/prova/contratto`;
  const page = await open(url);
  bank.faults = [{ kind: 'error', path: '/prova/contratto' }];
  await sendMessage(page, 'filedownload-', form('/prova/contratto'), url);
  await screen.findByText('Errore durante il download del pdf');
  expect(screen.getByLabelText('Aiuto')).toBe(page);
  expect(opened).toEqual([]);
});

test('pages of other sites can’t start downloads or complete a signature', async () => {
  const url = `${settings.baseURL}/prova/firma`;
  const page = await open(url);
  const before = { ...bank.counts };
  await sendMessage(page, 'filedownload-', form(`${settings.baseURL}/prova/contratto`), 'https://partner.example/');
  const move = (to: string) =>
    act(() => page.props.onNavigationStateChange({ url: to, canGoBack: true, loading: false }));
  await move('https://partner.example/?signatureCompleted=OK');
  expect(store.getState().app.webViewSignatureCompleted).toBeNull();
  expect(bank.counts).toEqual(before);

  await move(`${settings.baseURL}/prova/fine?signatureCompleted=OK`);
  expect(store.getState().app.webViewSignatureCompleted).toBe('OK');
});

test('links from the bank’s pages to other sites open in the browser, outside the app', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const page = await open(`${settings.baseURL}/prova/aiuto`);
  const mayLoad = (url: string) => {
    let answer: unknown;
    act(() => void (answer = page.props.onShouldStartLoadWithRequest({ url })));
    return answer;
  };
  expect(mayLoad(`${settings.baseURL}/prova/fine`)).toBe(true);
  expect(openURL).not.toHaveBeenCalled();
  expect(mayLoad('https://partner.example/offerta')).toBe(false);
  expect(openURL).toHaveBeenCalledWith('https://partner.example/offerta');
  expect(await screen.findByText(/^Questa pagina si apre in una scheda a parte/)).toBeOnTheScreen();
  screen.unmount();

  const otherSite = await open('https://partner.example/a');
  expect(otherSite.props.onShouldStartLoadWithRequest({ url: 'https://partner.example/b' })).toBe(true);
});

test('a page that failed to load can be loaded again', async () => {
  const page = await open(`${settings.baseURL}/prova/aiuto`);
  await act(() => page.props.onError({ nativeEvent: { code: -2, description: 'net::ERR_NAME_NOT_RESOLVED' } }));
  await screen.findByText('Si è verificato un problema nel caricamento della pagina');
  fireEvent.press(screen.getByRole('button', { name: 'Riprova' }));
  await screen.findByLabelText('Aiuto');
});
