import { StyleSheet } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { signupTexts } from '../../../Store/texts/signup';
import { ApplicationStyles } from '../../../Theme';
import { isTrivexApp } from '../../../Utils/settings';
import type { Mode } from './useSignupScreen';

const { button1, button2 } = signupTexts.step1;
const modes: Mode[] = ['client', 'preregistration'];

interface ModeChoiceProps {
  selected?: Mode;
  onSelect: (mode: Mode) => void;
  onSubmit: () => void;
}

export function ModeChoice({ selected, onSelect, onSubmit }: ModeChoiceProps) {
  return (
    <ZynContainer
      style={styles.page}
      bottomElement={
        <ZynButton buttonType="primary" text={signupTexts.common.next} disabled={!selected} onPress={onSubmit} />
      }
    >
      <ZynRadioGroup
        label="Come vuoi registrarti?"
        values={modes}
        selected={selected}
        onChangeSelected={onSelect}
        style={styles.list}
      >
        <ZynCard key="client" {...button1} leftImage={<ZynIcon name="icon-products-services-codicecliente" />} />
        {!isTrivexApp() && (
          <ZynCard key="preregistration" {...button2} leftImage={<ZynIcon name="icon-zyner-preregistrazione" />} />
        )}
      </ZynRadioGroup>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingTop: 24, paddingHorizontal: 20 },
  list: { gap: 16 },
});
