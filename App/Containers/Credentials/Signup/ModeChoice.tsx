import { StyleSheet } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ApplicationStyles, Space } from '../../../Theme';
import { editionName, isTrivexApp } from '../../../Utils/settings';
import { texts } from './texts';
import type { Mode } from './useSignupScreen';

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
      bottomElement={<ZynButton buttonType="primary" text={texts.next} disabled={!selected} onPress={onSubmit} />}
    >
      <ZynRadioGroup
        label="Come vuoi registrarti?"
        values={modes}
        selected={selected}
        onChangeSelected={onSelect}
        style={styles.list}
      >
        <ZynCard
          key="client"
          {...texts.withClientCode}
          subTitle2={`${editionName()}?`}
          leftImage={<ZynIcon name="icon-products-services-codicecliente" />}
        />
        {!isTrivexApp() && (
          <ZynCard
            key="preregistration"
            {...texts.withPreregistrationCode}
            leftImage={<ZynIcon name="icon-zyner-preregistrazione" />}
          />
        )}
      </ZynRadioGroup>
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingTop: Space.huge, paddingHorizontal: Space.page },
  list: { gap: Space.large },
});
