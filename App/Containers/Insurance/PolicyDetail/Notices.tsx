import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynText } from '../../../Components/ZynText';
import type { CmsComponent } from '../../../Models/content';
import type { OndevaDetails } from '../../../Models/insurance';
import { navigate } from '../../../Services/navigation';
import { Palette, Radius, Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import { isSuspended } from '../../Products/ProductCard/insuranceFaces';
import { askForPolicy } from '../askForPolicy';
import { texts } from './texts';
import { describeUnpaid } from './unpaid';

interface NoticesProps {
  status?: string | null;
  dossierNumber: string;
  details?: OndevaDetails;
  /** From the content document. Its `customParameters` are the lines to show for a policy in force ("OK"). */
  content?: CmsComponent;
}

export function Notices({ status, dossierNumber, details, content }: NoticesProps) {
  const { richiedi, riattiva, sospesa, inDisattivazione } = texts;
  const { startStandbyDate, endStandbyDate } = details?.infoPolicy ?? {};
  const lines = (status === 'OK' && content?.customParameters) || [];
  return (
    <>
      {(status === 'REC' || status === 'CLO') && (
        <View style={styles.box}>
          <ZynText>{richiedi.text}</ZynText>
          <ZynButton buttonType="primary" text={richiedi.button} onPress={() => askForPolicy(texts.title.builtIn)} />
        </View>
      )}
      {lines.length > 0 && (
        <View style={styles.box}>
          {/* The document's lines are alternately headings and texts. */}
          {lines.map(({ value }, index) => (
            <ZynText key={index} as={index % 2 ? 'body' : 'label'}>
              {value}
            </ZynText>
          ))}
        </View>
      )}
      {status === 'STB' && (
        <View style={styles.box}>
          <ZynText>{riattiva.text + (printDate(endStandbyDate) || '-')}</ZynText>
          <ZynButton
            buttonType="primary"
            text={riattiva.button}
            onPress={() => navigate('ModifyOndeva', { numeroPratica: dossierNumber })}
          />
        </View>
      )}
      {details && isSuspended(details) && (
        <View style={[styles.box, styles.warning]}>
          <ZynText as="label">{sospesa.title}</ZynText>
          <ZynText>{describeUnpaid(details).text}</ZynText>
        </View>
      )}
      {status === 'IND' && (
        <View style={styles.box}>
          <ZynText>
            {inDisattivazione.request}
            <ZynText as="label">{inDisattivazione.end + (printDate(startStandbyDate) || '-')}</ZynText>
          </ZynText>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: Space.medium,
    padding: Space.large,
    borderRadius: Radius.small,
    backgroundColor: Palette.message.warning,
  },
  warning: { backgroundColor: Palette.message.error },
});
