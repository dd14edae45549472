import { Pressable, StyleSheet, View } from 'react-native';
import { EmptyState } from '../../../Components/EmptyState';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { ZynInputText } from '../../../Components/ZynInputText';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';
import { ZynOfferViewer } from '../DurationChoice/ZynOfferViewer';
import { euros } from './rules';
import { texts } from './texts';
import type { Simulator } from './useSimulatorePPScreen';

const { amount: words } = texts;

export function AmountStep(simulator: Simulator) {
  const { amount, suggested, chooseAmount, open, hasFailed, retry } = simulator;
  return (
    <View style={styles.step}>
      <ZynText as="heading">{words.heading}</ZynText>
      <ZynInputText
        label={amount ? 'Importo' : words.drawer.label}
        value={amount && euros(amount.euros)}
        isSelect
        icon="icon-edit"
        iconColor={Palette.icon.primary}
        onIconPress={() => open('amount')}
      />
      {suggested.length > 0 && (
        <>
          <ZynText as="caption">{words.suggested}</ZynText>
          <ZynRadioGroup
            label={words.suggested}
            values={suggested}
            selected={amount?.isTyped ? undefined : amount?.euros}
            onChangeSelected={(chosen) => chooseAmount(chosen, false)}
            style={styles.chips}
          >
            {suggested.map((one) => (
              <Chip key={one} text={euros(one)} />
            ))}
          </ZynRadioGroup>
        </>
      )}
      <SeparatorLine color={Palette.line.main} />
      <ZynText as="heading">{words.duration}</ZynText>
      {hasFailed ? (
        <EmptyState drawing="error" text="Non siamo riusciti a calcolare le rate." button="Riprova" onPress={retry} />
      ) : (
        <ZynOfferViewer
          label={words.duration}
          plans={simulator.plans}
          plan={simulator.plan}
          isSpinning={simulator.isSpinning}
          onChoose={simulator.choosePlan}
          onDownloadQuote={simulator.quote.download}
          legalText={simulator.legalText}
        />
      )}
    </View>
  );
}

interface ChipProps {
  text: string;
  selected?: boolean;
  onPress?: () => void;
}

const Chip = ({ text, selected = false, onPress }: ChipProps) => (
  <Pressable
    role="radio"
    aria-checked={selected}
    onPress={onPress}
    style={({ pressed }) => [styles.chip, selected && styles.chosen, pressed && styles.pressed]}
  >
    <ZynText as="label" style={[styles.chipText, selected && styles.chosenText]}>
      {text}
    </ZynText>
  </Pressable>
);

const styles = StyleSheet.create({
  step: { gap: Space.large },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.small },
  chip: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Space.small,
    borderWidth: 1,
    borderColor: Palette.text.color,
    borderRadius: Radius.small,
  },
  chosen: { backgroundColor: Palette.button.primary.backgroundColor },
  pressed: { opacity: 0.6 },
  chipText: { color: Palette.text.color },
  chosenText: { color: Palette.button.primary.textColor },
});
