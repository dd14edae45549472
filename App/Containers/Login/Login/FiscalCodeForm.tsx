import { StyleSheet } from 'react-native';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { FormPage } from '../../../Components/FormPage';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { settings } from '../../../Utils/settings';
import { Reason } from './Reason';

const { customerServiceNumber, customerServiceRivedoNumber } = settings;

interface FiscalCodeFormProps {
  reason?: string;
  onSubmit: (fiscalCode: string) => Promise<void>;
}

/** After several wrong passwords the bank asks for the fiscal code. The next wrong password locks the customer out. */
export const FiscalCodeForm = ({ reason, onSubmit }: FiscalCodeFormProps) => (
  <FormPage defaultValues={{ fiscalCode: '' }} button="Continua" onSubmit={({ fiscalCode }) => onSubmit(fiscalCode)}>
    {(control, submit) => (
      <>
        {!!reason && <Reason text={reason} />}
        <ZynText style={styles.warning}>
          {`Attenzione! Al prossimo tentativo errato la tua utenza verrà bloccata.\nPer informazioni chiama ${customerServiceNumber} da rete fissa o ${customerServiceRivedoNumber} dal cellulare`}
        </ZynText>
        <FormControllerFiscalCode control={control} name="fiscalCode" required onSubmitEditing={submit} />
      </>
    )}
  </FormPage>
);

const styles = StyleSheet.create({
  warning: { marginBottom: Space.large },
});
