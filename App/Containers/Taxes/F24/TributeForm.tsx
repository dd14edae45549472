import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ChoiceMark } from '../../../Components/ChoiceMark';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { SelectField } from '../../../Components/Form/SelectField';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import { ApplicationStyles, font, Palette, Radius, Space } from '../../../Theme';
import { formatAmount } from '../../../Utils/amounts';
import { TypedField } from '../../Payments/TypedField';
import type { HelpKey } from './help';
import { texts } from './texts';
import { tributeProblems } from './tributes';
import type { Tribute } from './tributes';

const { tribute: labels } = texts;

const sections = ['ER', 'RG', 'EL'].map((code) => ({ value: code, label: code }));

const marks = [
  ['repentance', 'realEstatesChanged'],
  ['deposit', 'balance'],
] as const;

interface TributeFormProps {
  tribute: Tribute;
  onChange: (changed: Partial<Tribute>) => void;
  onHelp: (about: HelpKey) => void;
}

export function TributeForm({ tribute, onChange, onHelp }: TributeFormProps) {
  const { debtAmount, creditAmount } = tribute;
  const text = (field: keyof typeof tributeProblems) => (
    <TypedField
      label={labels[field]}
      value={tribute[field]}
      onChange={(value) => onChange({ [field]: value })}
      findProblem={tributeProblems[field]}
      onHelp={() => onHelp(field)}
    />
  );
  const amount = (field: 'deduction' | 'debtAmount' | 'creditAmount', isDisabled = false) => (
    <FormControllerAmount
      label={labels[field]}
      defaultValue={tribute[field] === null ? undefined : formatAmount(tribute[field])}
      optional={field === 'deduction' || isDisabled}
      minValue={1}
      disabled={isDisabled}
      hideError={isDisabled}
      icon="icon-info"
      iconColor={Palette.icon.calendario.color}
      iconLabel={`${labels.help} ${labels[field]}`}
      onIconPress={() => onHelp(field)}
      onChangeValue={(cents) => onChange({ [field]: cents })}
      onBlur={(cents) => onChange({ [field]: cents })}
    />
  );
  return (
    <View>
      <SelectField
        label={labels.sectionCode}
        options={sections}
        value={tribute.sectionCode}
        onChange={(sectionCode) => onChange({ sectionCode })}
      />
      <TextLink text={labels.help} onPress={() => onHelp('sectionCode')} />
      {text('tributeCode')}
      {text('authorityCode')}
      <View style={ApplicationStyles.ends}>
        <ZynText as="label">{labels.marks}</ZynText>
        <TextLink text={labels.help} onPress={() => onHelp('ravvImmAccSal')} />
      </View>
      {marks.map((line) => (
        <View key={line[0]} style={styles.marks}>
          {line.map((mark) => (
            <CardCheckbox
              key={mark}
              text={labels[mark]}
              selected={tribute[mark]}
              onPress={() => onChange({ [mark]: !tribute[mark] })}
            />
          ))}
        </View>
      ))}
      {text('realEstatesNumber')}
      {text('division')}
      {text('referenceYear')}
      {amount('deduction')}
      {/* A tax has either a debit or a credit: an amount in one field disables the other. */}
      {amount('debtAmount', creditAmount !== null)}
      {amount('creditAmount', debtAmount !== null)}
    </View>
  );
}

interface CardCheckboxProps {
  text: string;
  selected: boolean;
  onPress: () => void;
}

/** A checkbox that looks like a card. Two fit on a line, except with large text. */
function CardCheckbox({ text, selected, onPress }: CardCheckboxProps) {
  const { fontScale } = useWindowDimensions();
  const look = selected ? Palette.card.containerSelected : Palette.card.shadow;
  return (
    <Pressable
      role="checkbox"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.card, { flexBasis: 120 * fontScale }, look]}
    >
      <Text style={[styles.cardText, selected && styles.cardTextSelected]}>{text}</Text>
      <ChoiceMark checked={selected} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.large, marginBottom: Space.large },
  card: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: Space.large,
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  cardText: { ...font('SemiBold', 14, 24), color: Palette.text.main },
  cardTextSelected: { color: Palette.text.color },
});
