import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { PartlyBold } from '../PartlyBold';
import type { TextPiece } from '../PartlyBold';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ServiceIntroProps {
  /** The icon that the service, or the product missing for it, has in the menus. */
  icon: IconName;
  /** What the customer lacks for the service. */
  title?: string;
  /** What the service does, in the words of "Come funziona?"; below a title, how to get what is missing. */
  text: string | TextPiece[];
}

/** Fills the page of a service that is off. */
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
        // Several paragraphs are instructions: centred they are hard to follow.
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
