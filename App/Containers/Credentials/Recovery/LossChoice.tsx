import { StyleSheet } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { ApplicationStyles, Space } from '../../../Theme';
import type { Loss } from './useLostCredentials';

const losses: [Loss, string][] = [
  ['username', 'Nome utente'],
  ['password', 'Password'],
];

interface LossChoiceProps {
  selected?: Loss;
  onSelect: (loss: Loss) => void;
  onSubmit: (loss: Loss) => void;
}

export function LossChoice({ selected, onSelect, onSubmit }: LossChoiceProps) {
  const question = 'Scegli che cosa recuperare:';
  return (
    <ZynContainer
      style={styles.page}
      bottomElement={
        <ZynButton
          buttonType="primary"
          text="Avanti"
          disabled={!selected}
          onPress={() => selected && onSubmit(selected)}
        />
      }
    >
      <ZynText>{question}</ZynText>
      <ZynRadioGroup
        label={question}
        values={losses.map(([loss]) => loss)}
        selected={selected}
        onChangeSelected={onSelect}
        style={styles.list}
      >
        {losses.map(([loss, title]) => (
          <ZynCard key={loss} goToButton title={title} />
        ))}
      </ZynRadioGroup>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, paddingTop: Space.huge, paddingHorizontal: Space.page },
  list: { gap: Space.medium },
});
