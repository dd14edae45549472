import { StyleSheet, View } from 'react-native';
import { Space } from '../../Theme';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface ServiceIntroProps {
  /** The service's icon in the product's menu. */
  icon: IconName;
  /** What the service does, in the words of "Come funziona?". */
  text: string;
}

/** Fills the page of a service that is off and could be switched on. */
export const ServiceIntro = ({ icon, text }: ServiceIntroProps) => (
  <View style={styles.intro}>
    <ZynIcon name={icon} width={80} height={80} fontSize={80} />
    <ZynText style={styles.text}>{text}</ZynText>
  </View>
);

const styles = StyleSheet.create({
  intro: { alignItems: 'center', gap: Space.huge, paddingTop: Space.huge },
  text: { textAlign: 'center' },
});
