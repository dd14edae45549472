import { StyleSheet } from 'react-native';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { Space } from '../../../Theme';
import type { IssuingReason } from './cardIssuing';
import { issuingReasons } from './texts';

const codes = Object.keys(issuingReasons) as IssuingReason[];

interface ReasonChoiceProps {
  label: string;
  reason: IssuingReason | null;
  onChange: (reason: IssuingReason) => void;
}

export const ReasonChoice = ({ label, reason, onChange }: ReasonChoiceProps) => (
  <ZynRadioGroup label={label} values={codes} selected={reason} onChangeSelected={onChange} style={styles.list}>
    {codes.map((code) => (
      <ZynCard key={code} goToButton title={issuingReasons[code].title} />
    ))}
  </ZynRadioGroup>
);

const styles = StyleSheet.create({ list: { gap: Space.large } });
