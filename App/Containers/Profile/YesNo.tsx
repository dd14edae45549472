import { StyleSheet, View } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynText } from '../../Components/ZynText';
import { ApplicationStyles, Space } from '../../Theme';

interface YesNoProps {
  /** The question. Screen readers announce it. */
  label: string;
  /** The customer's answer. `null` and `undefined` count as no. */
  value: boolean | null | undefined;
  onChange: (value: boolean) => void;
}

export const YesNo = ({ label, value, onChange }: YesNoProps) => (
  <ZynRadioGroup
    label={label}
    values={[true, false]}
    selected={!!value}
    onChangeSelected={onChange}
    style={styles.answers}
  >
    {['Sì', 'No'].map((title) => (
      <ZynCard key={title} goToButton title={title} style={styles.answer} />
    ))}
  </ZynRadioGroup>
);

interface StatementProps {
  label: string;
  onMore?: () => void;
  text: string;
  /** The customer's answer, on pages where it can't be changed. */
  answer?: string;
}

export const Statement = ({ label, onMore, text, answer }: StatementProps) => (
  <View>
    <View style={styles.top}>
      <ZynText as="heading" style={styles.label}>
        {label}
      </ZynText>
      {onMore && <TextLink text="Scopri di più" label={`Scopri di più: ${label}`} onPress={onMore} />}
    </View>
    <ZynText>{text}</ZynText>
    {!!answer && (
      <ZynText as="label" style={styles.given}>
        {answer}
      </ZynText>
    )}
  </View>
);

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: Space.medium },
  answer: { flex: 1 },
  top: { ...ApplicationStyles.ends, alignContent: 'center', minHeight: 44 },
  label: { flexShrink: 1 },
  given: { paddingTop: Space.small },
});
