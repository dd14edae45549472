import { StyleSheet } from 'react-native';
import { ZynCardElencoPuntato } from '../../../Components/ZynCardElencoPuntato';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { Space } from '../../../Theme';
import type { MethodCard, TipoUrgenzaBonifico } from './methodsAndFees';

interface MethodCardsProps {
  /** The name of the radio group for screen readers. */
  label: string;
  cards: MethodCard[];
  selected?: TipoUrgenzaBonifico;
  onSelect: (method: TipoUrgenzaBonifico) => void;
}

export const MethodCards = ({ label, cards, selected, onSelect }: MethodCardsProps) => (
  <ZynRadioGroup
    label={label}
    values={cards.map(({ method }) => method)}
    selected={selected}
    onChangeSelected={onSelect}
    style={styles.list}
  >
    {cards.map(({ method, title, points, problem }) => (
      <ZynCardElencoPuntato
        key={method}
        title={title}
        caratteristiche={points}
        disabled={problem !== undefined}
        textForDisabledCard={problem}
      />
    ))}
  </ZynRadioGroup>
);

const styles = StyleSheet.create({ list: { gap: Space.large } });
