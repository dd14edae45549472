import { OperationDrawer } from '../../../Components/OperationDrawer';
import { useCms } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { trackCardEvent } from '../cardEvents';
import type { CardService } from './cardServices';

interface ActivationAndPinDrawerProps<Card, Prepared, Done> {
  service: CardService<Card, Prepared, Done>;
  visible: boolean;
  onClose: () => void;
  numeroPratica: string;
}

/** The drawer with which the customer activates a card or requests its PIN again. */
export function ActivationAndPinDrawer<Card, Prepared, Done>(props: ActivationAndPinDrawerProps<Card, Prepared, Done>) {
  const { service, numeroPratica } = props;
  const { texts, tracking, event } = service;
  const { page, ...tracked } = tracking;
  const card = useSelector(service.find(numeroPratica));
  const [intro, end] = useCms(service.content, { fetch: props.visible });

  const reportToMarketing = (done: Card | undefined, outcome: 'ok' | 'ko') =>
    trackCardEvent(event, outcome, done && service.numberOf(done));

  return (
    <OperationDrawer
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
        reportToMarketing(done, 'ok');
        trackState(page, {
          dossierNumber: numeroPratica,
          step: 'fine',
          step_name: tracked.step_name,
          withAction: true,
          actionOptions: { overrideConfig: tracked },
        });
        service.finish(numeroPratica, end?.title);
      }}
      onProblem={({ kind, failure, message }) => {
        const logs = service.logs(numeroPratica);
        reportFailure(failure, {
          log: logs[kind] ?? logs.refused,
          at: { page, step_number: 1, step_name: texts.drawerTitle },
          message,
        });
        if (kind === 'refused') reportToMarketing(card, 'ko');
      }}
    />
  );
}
