import { useEffect, useEffectEvent, useRef } from 'react';
import { actions, store, useSelector } from '../Store';
import { navigate, navigateBack } from './navigation';

interface SignaturePage {
  uri: string;
  bigTitle: string;
  backButtonText: string;
}

/**
 * Lets the customer sign on a page of the bank's. Gives the function that opens it; `onResult` hears how it has ended, once
 * the page is closed: "ok", or another word of the bank's. A result that this screen hasn't asked for isn't its own.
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
    navigate('WebView', { props: { ...page, sharedCookiesEnabled: true } });
  };
}
