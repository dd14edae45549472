import { StyleSheet, Text, View } from 'react-native';
import { HTMLBlock } from '../../Components/HTMLBlock';
import { ZynButton } from '../../Components/ZynButton';
import { font, Palette } from '../../Theme';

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
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {html ? (
      <HTMLBlock source={html} customListItemIcon="icon-state-success-simple" />
    ) : (
      <Text style={styles.text}>{text}</Text>
    )}
    <View style={styles.button}>
      <ZynButton buttonType="primary" text={button} onPress={onPress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: 8 },
  title: { ...font('Bold', 18, 28), color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
  button: { marginTop: 16 },
});
