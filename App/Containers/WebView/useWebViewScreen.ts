import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Linking } from 'react-native';
import { useBackNavigation } from '../../Components/useBackNavigation';
import { platform } from '../../Device/platform';
import { canShowInside } from '../../Device/webView';
import type { WebPageHandle } from '../../Device/webView';
import { writeLog } from '../../Services/logging';
import { navigateBack } from '../../Services/navigation';
import { actions, store } from '../../Store';
import { isBankPage, isPartnerPage, isTrustedPage, toWebAddress } from '../../Utils/webAddress';
import { judgeLoad, signatureOf } from './addresses';
import { downloadPdf, receiveMessage } from './downloads';
import { getInjectedJsBeforeContentLoaded, getOtherInjectedJs, literal } from './pageScripts';
import { preparePage } from './preparePage';
import type { PreparedPage } from './preparePage';

export interface WebViewProps {
  uri?: string | null;
  bigTitle?: string | null;
  backButtonText?: string;
  /** Called when the customer leaves by the header's arrow. */
  onPressBackButton?: () => void;
  method?: 'GET' | 'POST';
  /** Form fields, as they travel. */
  body?: string;
  /** The caller has set the page's cookies. */
  cookies?: boolean;
  sharedCookiesEnabled?: boolean;
  /** For the pages at the address itself. */
  customCssStyle?: string | null;
}

type Stage =
  | { name: 'preparing' | 'failed' }
  /** The browser shows it in a tab of its own. */
  | { name: 'outside'; address: string }
  | ({ name: 'showing'; isLoaded: boolean } & PreparedPage);

const openOutside = (address: string) => void Linking.openURL(address).catch(() => {});

/** Gives what the customer sees then; nothing when a document has opened in the page's place. */
async function open({ uri, cookies }: WebViewProps): Promise<Stage | undefined> {
  const page = await preparePage(uri, !cookies);
  const { address } = page;
  if (!canShowInside(address)) {
    openOutside(address);
    return { name: 'outside', address };
  }
  if (judgeLoad(address) !== 'download') return { name: 'showing', isLoaded: false, ...page };
  await downloadPdf(address);
  return undefined;
}

export function useWebViewScreen(props: WebViewProps) {
  const { uri, customCssStyle, onPressBackButton } = props;
  const navigation = useNavigation();
  const [stage, setStage] = useState<Stage>({ name: 'preparing' });
  const [attempt, setAttempt] = useState(1);
  const view = useRef<WebPageHandle>(null);
  const place = useRef<{ url: string; canGoBack: boolean }>(undefined);

  function fail(reason: unknown): void {
    writeLog('ERROR', 'Error handling WebView', reason);
    setStage({ name: 'failed' });
  }

  const start = useEffectEvent(() => {
    open(props).then((next) => {
      if (next) setStage(next);
      else if (navigation.isFocused()) navigateBack();
    }, fail);
  });
  useEffect(() => start(), [attempt]);

  useEffect(() => {
    store.dispatch(actions.setWebViewOpen(true));
    return () => {
      store.dispatch(actions.setWebViewOpen(false));
      // What nobody has waited for must not end the next screen's signature.
      store.dispatch(actions.setWebViewSignatureCompleted(null));
    };
  }, []);

  const { address, hashedDeviceIdentifier }: Partial<PreparedPage> = stage.name === 'showing' ? stage : {};
  useBackNavigation(() => {
    if (!place.current?.canGoBack) {
      if (place.current?.url !== address) onPressBackButton?.();
      return false;
    }
    if (place.current.url === address) return false;
    view.current?.goBack();
    return true;
  });

  /** A page of the bank leads to a stranger's: under the app's header it would pass for one of the bank's. */
  const isForeign = (target: string) =>
    isBankPage(place.current?.url ?? address) && !isTrustedPage(toWebAddress(target), uri) && !isPartnerPage(target);

  function goOutside(target: string): void {
    openOutside(target);
    // Where no page has shown yet, none would.
    if (stage.name === 'showing' && !stage.isLoaded) setStage({ name: 'outside', address: target });
  }

  const opened = { uri: toWebAddress(uri) ?? '', customCssStyle };
  return {
    stage,
    view,
    retry(): void {
      setStage({ name: 'preparing' });
      setAttempt(attempt + 1);
    },
    openOutside,
    leave(): void {
      onPressBackButton?.();
      navigateBack();
    },
    scripts: {
      scriptBefore: getInjectedJsBeforeContentLoaded(opened, hashedDeviceIdentifier),
      scriptAfter: getOtherInjectedJs(opened),
    },
    page: {
      mayLoad(target: string): boolean {
        const verdict = judgeLoad(target);
        if (verdict.startsWith('load') && isForeign(target)) {
          goOutside(target);
          return false;
        }
        if (verdict === 'download') void downloadPdf(target);
        else if (verdict === 'otherApp') openOutside(target);
        else if (verdict === 'loadSafely') view.current?.run(`location.href = ${literal(toWebAddress(target))}`);
        return verdict === 'load';
      },
      onStopped(): void {
        // The page that forwards does so there as well.
        const forwarding = place.current?.url ?? address;
        if (!forwarding) return;
        openOutside(forwarding);
        setStage({ name: 'outside', address: forwarding });
      },
      onMoved(now: { url: string; canGoBack: boolean }): void {
        place.current = now;
        const signature = isTrustedPage(now.url, uri) ? signatureOf(now.url) : undefined;
        if (signature) store.dispatch(actions.setWebViewSignatureCompleted(signature));
        // A finger that sweeps from the edge turns the page's own leaves first.
        if (platform === 'ios') navigation.setOptions({ gestureEnabled: !now.canGoBack });
      },
      onLoaded: () => setStage((now) => (now.name === 'showing' ? { ...now, isLoaded: true } : now)),
      onMessage: (text: string, from: string) =>
        void receiveMessage({ text, from, uri, run: (script) => view.current?.run(script) }),
      onFailed: fail,
    },
  };
}
