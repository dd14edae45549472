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

/** Presents a product that the customer doesn't have, with a button for the next step. */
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
