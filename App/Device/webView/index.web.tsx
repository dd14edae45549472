import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef } from 'react';
import type { WebPageProps } from './types';

export type { WebPageHandle } from './types';

/** A browser shares a session with pages of the same address only: all others get a tab of their own. */
export const canShowInside = (address: string): boolean => new URL(address).origin === window.location.origin;

interface Inside extends Window {
  document: Document;
  eval: (script: string) => unknown;
  ReactNativeWebView?: { postMessage: (text: string) => void };
}

/** The page in the frame, unless the customer has come to a stranger's. */
function pageIn(frame: HTMLIFrameElement | null): Inside | undefined {
  const inside = frame?.contentWindow as Inside | null | undefined;
  try {
    return inside && inside.location.href !== 'about:blank' ? inside : undefined;
  } catch {
    return undefined;
  }
}

/** The browser's own page about what could not be loaded: no script sees into that one. */
function isErrorPage(frame: HTMLIFrameElement | null): boolean {
  try {
    return frame?.contentWindow?.location.href === undefined;
  } catch {
    return true;
  }
}

/** What leaves the bank's address gets a tab of its own; everything else stays in the frame. */
function followLink(event: MouseEvent, mayLoad: WebPageProps['mayLoad']): void {
  // Of the frame's own kind, which is not the app's `Element`.
  const link = (event.target as Element | null)?.closest?.('a');
  if (!link?.href || link.protocol === 'javascript:') return;
  const isWelcome = mayLoad(link.href);
  if (isWelcome && canShowInside(link.href)) {
    link.target = '_self';
    return;
  }
  event.preventDefault();
  if (isWelcome) window.open(link.href, '_blank', 'noopener');
}

/**
 * A page of the bank may forward to a stranger's, which the frame would show under the bank's name, and nobody could tell
 * which it is. This holds for all frames from now on: there are no others.
 */
function keepStrangersOut(): void {
  const policy = document.createElement('meta');
  policy.httpEquiv = 'Content-Security-Policy';
  policy.content = "frame-src 'self' blob:";
  document.head.append(policy);
}
keepStrangersOut();

const style = { flex: 1, width: '100%', border: 0 };

/** A web page inside the app. Back is the browser's own business here. */
export function WebPage(props: WebPageProps) {
  const { ref, label, uri, method = 'GET', body = '', scriptBefore, scriptAfter, mayLoad, onNavigated } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const form = useRef<HTMLFormElement>(null);
  const isStopped = useRef(false);
  const name = useId();
  useImperativeHandle(ref, () => ({
    goBack: () => {},
    runScript: (script) => void pageIn(frame.current)?.eval(script),
  }));
  useEffect(() => form.current?.submit(), [uri, body]);

  const stop = useEffectEvent(({ effectiveDirective }: SecurityPolicyViolationEvent) => {
    if (effectiveDirective !== 'frame-src') return;
    isStopped.current = true;
    props.onForeignRedirect();
  });
  useEffect(() => {
    const hear = (event: SecurityPolicyViolationEvent) => stop(event);
    document.addEventListener('securitypolicyviolation', hear);
    return () => {
      document.removeEventListener('securitypolicyviolation', hear);
      // The frame's steps stay in the browser's history: a new one on top of them makes the next Back one of the app's.
      window.history.pushState(window.history.state, '');
    };
  }, []);

  function prepare(): void {
    if (isStopped.current) return;
    if (isErrorPage(frame.current)) return props.onFailed('The frame shows no page');
    const page = pageIn(frame.current);
    if (page) {
      const tellPlace = () => onNavigated({ url: page.location.href, canGoBack: false });
      page.ReactNativeWebView = { postMessage: (text) => props.onMessage(text, page.location.href) };
      page.addEventListener('hashchange', tellPlace);
      page.addEventListener('click', (event) => followLink(event, mayLoad), true);
      page.eval(scriptBefore);
      page.eval(scriptAfter);
      tellPlace();
    }
    props.onLoaded();
  }

  return (
    <>
      <iframe
        ref={frame}
        name={name}
        title={label}
        src={method === 'GET' ? uri : undefined}
        onLoad={prepare}
        style={style}
      />
      {method === 'POST' && (
        <form ref={form} method="post" action={uri} target={name} hidden>
          {Array.from(new URLSearchParams(body), ([field, value]) => (
            <input key={field} type="hidden" name={field} defaultValue={value} />
          ))}
        </form>
      )}
    </>
  );
}
