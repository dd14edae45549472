import { StyleSheet, View } from 'react-native';
import { HTMLBlock } from '../../Components/HTMLBlock';
import { ZynButton } from '../../Components/ZynButton';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';

export interface PanelContent {
  title: string;
  text?: string;
  html?: string;
  button: string;
  onPress: () => void;
}

/** What there is to say about a product that the customer doesn't hold, and where to go from here. */
export const ProductPanel = ({ title, text, html, button, onPress }: PanelContent) => (
  <View style={styles.panel}>
    <ZynText as="heading">{title}</ZynText>
    {html ? <HTMLBlock source={html} customListItemIcon="icon-state-success-simple" /> : <ZynText>{text}</ZynText>}
    <View style={styles.button}>
      <ZynButton buttonType="primary" text={button} onPress={onPress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: Space.small },
  button: { marginTop: Space.large },
});
