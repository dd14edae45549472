import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { InboxMessage } from '../../../Models/push';
import { deleteMessage, onInboxUpdated, readInbox } from '../../../Services/inbox';
import { writeLog } from '../../../Services/logging';
import { actions, store, useSelector } from '../../../Store';
import { cachedDataSelectors } from '../../../Store/cachedDataSlice';
import { userSelectors } from '../../../Store/userSelectors';

const none: string[] = [];

function report(log: string, error: unknown): void {
  writeLog('ERROR', log, error);
  const mainMessage = 'Qualcosa è andato storto, riprova in un secondo momento.';
  store.dispatch(actions.setFeedback({ type: 'error', mainMessage }));
}

/** The customer's messages, read again whenever something happens to them. */
export function useMessageCenter() {
  const ndg = useSelector(userSelectors.getBDNdg);
  const pinned = useSelector(cachedDataSelectors.getUserPinnedMessages) ?? none;
  const [messages, setMessages] = useState<InboxMessage[]>();
  const [hasFailed, setHasFailed] = useState(false);
  const latest = useRef(0);

  function load(): void {
    latest.current += 1;
    const turn = latest.current;
    readInbox(ndg).then(
      (found) => {
        if (turn !== latest.current) return;
        setMessages(found);
        setHasFailed(false);
      },
      (error) => {
        report('MessageCenterHook: getUserMessages error', error);
        setHasFailed(true);
      },
    );
  }
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    loadNow();
    return onInboxUpdated(() => loadNow());
  }, [ndg]);

  return {
    /** Undefined until they are known. */
    messages,
    hasFailed,
    retry(): void {
      setHasFailed(false);
      load();
    },
    pinned,
    togglePin(id: string): void {
      const pinnedMessages = pinned.includes(id) ? pinned.filter((one) => one !== id) : [...pinned, id];
      store.dispatch(actions.setUserPinnedMessages({ pinnedMessages }));
    },
    remove: (id: string) =>
      void deleteMessage(id).catch((error) => report('MessageCenterHook - Delete Message', error)),
  };
}
