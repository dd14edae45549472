import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { ZynText } from '../ZynText';

interface TrackedEvent {
  event?: string;
  customerDescr?: string;
  operationStatus?: string;
  /** The event's date as text, shown as received. */
  operationDate?: string;
}

/** A request that the customer made to the bank, with the events of its processing. */
export interface TrackedRequest {
  /** The type of request: "CAR" (about a card), "TCK" or "SAS". */
  type?: string;
  identificationKey?: string;
  account?: string;
  trackingEvent?: TrackedEvent[];
}

const forAssistance =
  " - Per ulteriori informazioni, contatta l'assistenza cliente  e comunica all'operatore l'id dell'operazione: ";

function describe({ type, identificationKey, account }: TrackedRequest, event: TrackedEvent): string | undefined {
  switch (type?.toLowerCase()) {
    case 'tck':
      return `${event.event ?? ''}${forAssistance}${identificationKey ?? ''}`;
    case 'sas':
      return [event.customerDescr, identificationKey].filter(Boolean).join(' - ');
    case 'car':
      return event.operationStatus && `${event.event ?? ''} - ${account ?? ''}`;
    default:
      return undefined;
  }
}

export const PendingRequest = ({ request }: { request: TrackedRequest }) =>
  request.trackingEvent?.map((event, index) => {
    const text = describe(request, event);
    return (
      <View key={index}>
        {!!text && (
          <ZynText as="caption" style={styles.event}>
            {text}
          </ZynText>
        )}
        <ZynText as="caption">{event.operationDate}</ZynText>
      </View>
    );
  });

const styles = StyleSheet.create({
  event: { marginTop: Space.small },
});
