import { StyleSheet, Text, View } from 'react-native';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynList } from '../../../Components/ZynList';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { font, Palette } from '../../../Theme';
import { formatDate } from '../../../Utils/dates';

/** What has become of a request, step by step, the latest first. */
export function DettaglioRichiestaScreen({ route }: ScreenProps<'DettaglioRichiesta'>) {
  const key = route.params?.identificationKey;
  const request = useSelector(userSelectors.getTrackingDVRequests).find(
    ({ identificationKey }) => identificationKey === key,
  );
  if (!request) {
    return <InfoPage drawing="empty" title="Richiesta" text="Questa richiesta non c'è più tra quelle che seguiamo." />;
  }
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={request.flagChiusura ? 'Richiesta conclusa' : 'Richiesta in corso'}
        backButtonText="Indietro"
        onPressBackButton={() => navigateBack()}
      />
      <ZynContainer style={styles.page}>
        <Text style={styles.label}>Numero della richiesta</Text>
        <Text selectable style={styles.number}>
          {key}
        </Text>
        <View style={styles.steps}>
          {request.trackingEvent?.toReversed().map(({ customerDescr, operationDate }, index) => (
            <ZynList
              key={index}
              title={customerDescr || 'Aggiornamento'}
              description={formatDate(operationDate, true)}
            />
          ))}
        </View>
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  label: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  number: { ...font('SemiBold', 16, 24), color: Palette.text.main },
  steps: { marginTop: 12 },
});
