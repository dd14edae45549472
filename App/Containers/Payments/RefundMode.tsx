import { StyleSheet } from 'react-native';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { Space } from '../../Theme';

/** The bank's codes for how the customer pays back a payment by credit card. */
export const refundModes = { RA: 'Rateale', FM: 'Fine mese' } as const;

export type RefundType = keyof typeof refundModes;

const codes: RefundType[] = ['RA', 'FM'];

interface RefundModeProps {
  /** The name of the radio group for screen readers. */
  label: string;
  selected?: RefundType;
  onSelect: (mode: RefundType) => void;
}

export const RefundMode = ({ label, selected, onSelect }: RefundModeProps) => (
  <ZynRadioGroup label={label} values={codes} selected={selected} onChangeSelected={onSelect} style={styles.list}>
    {codes.map((code) => (
      <ZynCard key={code} goToButton title={refundModes[code]} />
    ))}
  </ZynRadioGroup>
);

const styles = StyleSheet.create({ list: { gap: Space.large } });
