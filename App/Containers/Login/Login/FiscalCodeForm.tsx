import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, Text } from 'react-native';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ApplicationStyles, font, Palette } from '../../../Theme';
import { settings } from '../../../Utils/settings';

const { customerServiceNumber, customerServiceRivedoNumber } = settings;

/** One more wrong password and the bank locks the customer out: it wants to know that it is them. */
export function FiscalCodeForm({ onSubmit }: { onSubmit: (fiscalCode: string) => Promise<void> }) {
  const { control, handleSubmit } = useForm({ mode: 'onChange', defaultValues: { fiscalCode: '' } });
  const { isValid } = useFormState({ control });
  const submit = handleSubmit(({ fiscalCode }) => onSubmit(fiscalCode));
  return (
    <ZynContainer
      style={styles.form}
      bottomElement={
        <ZynButton buttonType="primary" text="Continua" disabled={!isValid} onPress={() => void submit()} />
      }
    >
      <Text style={styles.warning}>
        {`Attenzione! Al prossimo tentativo errato la tua utenza verrà bloccata.\nPer informazioni chiama ${customerServiceNumber} da rete fissa o ${customerServiceRivedoNumber} dal cellulare`}
      </Text>
      <FormControllerFiscalCode control={control} name="fiscalCode" required />
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  form: { ...ApplicationStyles.column, gap: 16, paddingTop: 24, paddingHorizontal: 20 },
  warning: { ...font('Regular', 14, 24), color: Palette.text.main },
});
