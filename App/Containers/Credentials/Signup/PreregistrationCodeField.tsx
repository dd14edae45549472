import { useState } from 'react';
import { useController } from 'react-hook-form';
import type { Control } from 'react-hook-form';
import { View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { ZynInputTextDigit } from '../../../Components/ZynInputTextDigit';
import { ZynText } from '../../../Components/ZynText';
import type { PageName } from '../../../Services/tracking';
import { ApplicationStyles } from '../../../Theme';
import { texts } from './texts';

const { label, tip, wrong, drawer } = texts.preregistrationCode;

const DIGITS = 8;
const isWhole = (digits: string[]) => digits.join('').length === DIGITS;

interface PreregistrationCodeFieldProps {
  control: Control<{ preregistrationCode: string[] }>;
  page: PageName;
}

export function PreregistrationCodeField({ control, page }: PreregistrationCodeFieldProps) {
  const { field } = useController({ control, name: 'preregistrationCode', rules: { validate: isWhole } });
  const [hasLeft, setHasLeft] = useState(false);
  const [isExplained, setIsExplained] = useState(false);
  // An empty field isn't wrong: the customer may have left it to read where to find the code.
  const isWrong = hasLeft && field.value.some(Boolean) && !isWhole(field.value);
  return (
    <>
      <View style={ApplicationStyles.ends}>
        <ZynText as="label">{label}</ZynText>
        <TextLink text={tip} onPress={() => setIsExplained(true)} />
      </View>
      <ZynInputTextDigit
        label={label}
        fields={DIGITS}
        value={field.value}
        setValue={(digits) => {
          setHasLeft(false);
          field.onChange(digits);
        }}
        error={isWrong}
        helpmsg={isWrong ? wrong : undefined}
        onBlurAction={() => setHasLeft(true)}
        onFocusAction={() => setHasLeft(false)}
      />
      <MessageDrawer
        visible={isExplained}
        title={drawer.title}
        texts={[drawer.text]}
        button={drawer.button}
        onClose={() => setIsExplained(false)}
        trackingPath={page}
      />
    </>
  );
}
