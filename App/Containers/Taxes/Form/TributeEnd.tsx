import { StyleSheet, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynText } from '../../../Components/ZynText';
import { ApplicationStyles, Space } from '../../../Theme';

interface TributeEndProps {
  words: { another: string; help: string; add: string };
  /** Adds a row. Undefined if the form has no room for another one. */
  onAdd?: () => void;
  onHelp: () => void;
  isReady: boolean;
  onSuspend: () => void;
  onNext: () => void;
}

/** The lower end of the page with taxes. Its buttons scroll with the page, so that they don't cover the many fields. */
export const TributeEnd = ({ words, onAdd, onHelp, isReady, onSuspend, onNext }: TributeEndProps) => (
  <>
    {onAdd && (
      <>
        <View style={styles.line}>
          <ZynText as="label">{words.another}</ZynText>
          <TextLink text={words.help} onPress={onHelp} />
        </View>
        <TextLink text={words.add} onPress={onAdd} />
      </>
    )}
    <View style={styles.buttons}>
      <ZynButton buttonType="secondary" text="Sospendi" onPress={onSuspend} />
      <ZynButton buttonType="primary" text="Avanti" disabled={!isReady} onPress={onNext} />
    </View>
  </>
);

const styles = StyleSheet.create({
  line: { ...ApplicationStyles.ends, marginTop: Space.large },
  buttons: { gap: Space.medium, marginTop: Space.huge },
});
