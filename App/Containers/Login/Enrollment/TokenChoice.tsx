import { StyleSheet, Text } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynLogo } from '../../../Components/ZynLogo';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import type { TokenOnBank } from '../../../Models/customer';
import { ApplicationStyles, font, Palette } from '../../../Theme';

interface TokenChoiceProps {
  title: string;
  text: string;
  tokens: TokenOnBank[];
  selected?: TokenOnBank;
  onSelect: (token: TokenOnBank) => void;
  onExplain: () => void;
  onSubmit: () => void;
}

/** Which of the customer's phones signs no more from now on. */
export function TokenChoice({ title, text, selected, onSelect, onExplain, onSubmit, ...props }: TokenChoiceProps) {
  const tokens = props.tokens.slice(0, 2);
  return (
    <ZynContainer
      style={styles.page}
      bottomElement={
        <ZynButton buttonType="primary" text="Sostituisci mobile token" disabled={!selected} onPress={onSubmit} />
      }
    >
      <Text style={styles.text}>{text}</Text>
      <TextLink text="Scopri di più" onPress={onExplain} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ZynRadioGroup label={title} values={tokens} selected={selected} onChangeSelected={onSelect} style={styles.list}>
        {tokens.map(({ deviceIdentifier, physicalDeviceIdentifier, rsaInfo }) => (
          <ZynCard
            key={deviceIdentifier}
            goToButton
            hasRightIcon={false}
            title={rsaInfo?.aliasDevice?.split('@')[0]}
            leftImage={
              <ZynLogo size={22} brand={physicalDeviceIdentifier?.includes('trivexqz') ? 'Trivex' : 'Zynera'} />
            }
            rightIconSelected={<ZynIcon name={EditionIcons.iconStateSuccessSimple} />}
          />
        ))}
      </ZynRadioGroup>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, alignItems: 'flex-start', padding: 20 },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
  title: { ...font('Bold', 16, 24), marginTop: 12, marginBottom: 16, color: Palette.text.main },
  list: { alignSelf: 'stretch', gap: 16 },
});
