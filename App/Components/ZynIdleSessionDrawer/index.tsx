import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '../../Services/navigation';
import { actions, useSelector } from '../../Store';
import { MessageDrawer } from '../MessageDrawer';
import { useAnnouncement } from '../useAnnouncement';

const messages = {
  alert: {
    page: 'homebanking.laSessioneStaPerScadere',
    title: 'Ci sei ancora?',
    text: "Non stai utilizzando l'App da qualche minuto. Per motivi di sicurezza, a breve la tua sessione verrà interrotta e dovrai effettuare nuovamente il login.",
  },
  expired: {
    page: 'homebanking.sessioneScaduta',
    title: 'Sessione scaduta',
    text: "Non hai utilizzato l'App per diversi minuti, quindi, per motivi di sicurezza, devi effettuare una nuova login",
  },
} as const;

/** Warns an inactive customer that the session is about to expire, and informs them when it has expired. */
export function ZynIdleSessionDrawer() {
  const dispatch = useDispatch();
  const state = useSelector((state) => state.app.sessionDrawerState);
  const isWebViewOpen = useSelector((state) => state.app.webViewOpen);
  // Keeps the last message visible during the closing animation.
  const [shownMessage, setShownMessage] = useState<keyof typeof messages>('alert');
  if (state !== 'init' && state !== shownMessage) setShownMessage(state);
  const { page, title, text } = messages[shownMessage];
  // Phones read out a drawer only when it opens. This message replaces the warning in the open drawer.
  useAnnouncement(state === 'expired' ? title : undefined);

  const close = () => {
    dispatch(actions.setSessionDrawerState('init'));
    if (state === 'expired') navigate('Login');
  };

  return (
    <MessageDrawer
      visible={state !== 'init' && !isWebViewOpen}
      onClose={close}
      title={title}
      texts={[text]}
      button="Ok, ho capito"
      trackingPath={page}
      pageNameSuffix=""
    />
  );
}
