import { useEffect, useEffectEvent, useRef } from 'react';
import { actions, store, useSelector } from '../Store';
import { navigate, navigateBack } from './navigation';

interface SignaturePage {
  uri: string;
  bigTitle: string;
  backButtonText: string;
}

/**
 * Lets the customer sign on a web page of the bank. Returns the function that opens the page. When the page reports its
 * result, closes it and calls `onResult` with "ok" or another result. Ignores results that belong to other screens.
 */
export function useWebSignature(onResult: (result: string) => void): (page: SignaturePage) => void {
  const isSigning = useRef(false);
  const result = useSelector((state) => state.app.webViewSignatureCompleted);
  const conclude = useEffectEvent(() => {
    if (typeof result !== 'string' || !isSigning.current) return;
    isSigning.current = false;
    store.dispatch(actions.setWebViewSignatureCompleted(null));
    navigateBack();
    onResult(result);
  });
  useEffect(() => conclude(), [result]);
  return (page) => {
    isSigning.current = true;
    store.dispatch(actions.setWebViewSignatureCompleted(null));
    navigate('WebView', { props: { ...page, sharedCookiesEnabled: true, isSignature: true } });
  };
}
