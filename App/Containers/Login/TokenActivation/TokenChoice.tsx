import { StyleSheet } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynLogo } from '../../../Components/ZynLogo';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import type { TokenOnBank } from '../../../Models/customer';
import { ApplicationStyles, Space } from '../../../Theme';

interface TokenChoiceProps {
  title: string;
  text: string;
  tokens: TokenOnBank[];
  selected?: TokenOnBank;
  onSelect: (token: TokenOnBank) => void;
  onExplain: () => void;
  onSubmit: () => void;
}

/** The customer chooses which of their first two tokens the new one replaces. */
export function TokenChoice({ title, text, selected, onSelect, onExplain, onSubmit, ...props }: TokenChoiceProps) {
  const tokens = props.tokens.slice(0, 2);
  return (
    <ZynContainer
      style={styles.page}
      bottomElement={
        <ZynButton buttonType="primary" text="Sostituisci mobile token" disabled={!selected} onPress={onSubmit} />
      }
    >
      <ZynText>{text}</ZynText>
      <TextLink text="Scopri di più" onPress={onExplain} />
      <ZynText as="heading" style={styles.title}>
        {title}
      </ZynText>
      <ZynRadioGroup label={title} values={tokens} selected={selected} onChangeSelected={onSelect} style={styles.list}>
        {tokens.map(({ deviceIdentifier, physicalDeviceIdentifier, rsaInfo }) => (
          <ZynCard
            key={deviceIdentifier}
            goToButton
            title={rsaInfo?.aliasDevice?.split('@')[0]}
            leftImage={
              <ZynLogo size={22} brand={physicalDeviceIdentifier?.includes('trivexqz') ? 'Trivex' : 'Zynera'} />
            }
          />
        ))}
      </ZynRadioGroup>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, alignItems: 'flex-start', padding: Space.page },
  title: { marginTop: Space.medium, marginBottom: Space.large },
  list: { alignSelf: 'stretch', gap: Space.large },
});
