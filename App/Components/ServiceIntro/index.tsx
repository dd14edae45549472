import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { PartlyBold } from '../PartlyBold';
import type { TextPiece } from '../PartlyBold';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ServiceIntroProps {
  icon: IconName;
  /** Names what the customer lacks for the service. Undefined if nothing is missing. */
  title?: string;
  /** Explains what the service does. If `title` names something that is missing, explains how to get it. */
  text: string | TextPiece[];
}

export const ServiceIntro = ({ icon, title, text }: ServiceIntroProps) => (
  <View style={styles.intro}>
    <ZynIcon name={icon} width={80} height={80} fontSize={80} />
    <View style={styles.words}>
      {title && (
        <ZynText as="heading" style={styles.text}>
          {title}
        </ZynText>
      )}
      {typeof text === 'string' ? (
        // Don't centre several paragraphs: they are instructions, which are easier to follow left-aligned.
        <ZynText style={!text.includes('\n\n') && styles.text}>{text}</ZynText>
      ) : (
        <ZynText style={styles.text}>
          <PartlyBold pieces={text} />
        </ZynText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  intro: { alignItems: 'center', gap: Space.huge, paddingTop: Space.huge },
  words: { gap: Space.medium },
  text: { textAlign: 'center' },
});
