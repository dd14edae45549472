import { useCms } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { trackPushEvent } from '../../../Services/pushEvents';
import { trackState } from '../../../Services/tracking';
import { store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { CardServiceDrawer } from './CardServiceDrawer';
import type { CardService } from './cardServices';
import { lastFour } from './debitCardService';

interface CardRequestDrawerProps<Card, Prepared, Done> {
  service: CardService<Card, Prepared, Done>;
  visible: boolean;
  onClose: () => void;
  /** The card's dossier number. */
  numeroPratica: string;
  onSuccess?: () => void;
}

/** Activates a card, or asks for its PIN again. */
export function CardRequestDrawer<Card, Prepared, Done>(props: CardRequestDrawerProps<Card, Prepared, Done>) {
  const { service, numeroPratica } = props;
  const { texts, tracking, event } = service;
  const { page, ...tracked } = tracking;
  const card = useSelector(service.find(numeroPratica));
  const [intro, end] = useCms(service.content, { fetch: props.visible, loader: false });

  const tellMarketing = (done: Card | undefined, outcome: 'ok' | 'ko') =>
    trackPushEvent(`${event}-${outcome}`, {
      NUMERO_CARTA: lastFour(done && service.numberOf(done)),
      ...(event.startsWith('carta-cred') && { COD_ACC_TLM: userSelectors.getBauPersona(store.getState())?.accordo }),
    });

  return (
    <CardServiceDrawer
      visible={props.visible}
      onClose={props.onClose}
      operation={service.operation}
      input={card}
      dossierNumber={numeroPratica}
      title={intro?.title || texts.drawerTitle}
      text={card ? intro?.subtitle || intro?.text || texts.drawerText : ErrorMessages['appjson.generic']}
      button={service.button}
      trackingPath={page}
      messageFor={service.messageFor}
      onDone={(done) => {
        tellMarketing(done, 'ok');
        trackState(page, {
          dossierNumber: numeroPratica,
          step: 'fine',
          step_name: tracked.step_name,
          withAction: true,
          actionOptions: { overrideConfig: tracked },
        });
        service.finish(numeroPratica, end?.title);
        props.onSuccess?.();
      }}
      onProblem={({ kind, failure, message }) => {
        reportFailure(failure, {
          log: `${event}: ${kind}, dossierNumber: ${numeroPratica}`,
          at: { page, step_number: 1, step_name: texts.drawerTitle },
          message,
        });
        if (kind === 'refused') tellMarketing(card, 'ko');
      }}
    />
  );
}
