/*
 * Shows the form fields for user name, phone, fiscal code, amounts, passwords and codes. Most of
 * them share one form through `control` and are told apart by `name`; the new password has a form
 * of its own, and the amounts receive no control. Nothing is submitted: the page shows typing and
 * validation.
 */
import { useForm } from 'react-hook-form';
import { FormControllerAmount } from '../../Components/Form/FormControllerAmount';
import { FormControllerCreatePassword } from '../../Components/Form/FormControllerCreatePassword';
import { FormControllerFiscalCode } from '../../Components/Form/FormControllerFiscalCode';
import { FormControllerNewPassword } from '../../Components/Form/FormControllerNewPassword';
import { FormControllerOTP } from '../../Components/Form/FormControllerOTP';
import { FormControllerPhoneNumber } from '../../Components/Form/FormControllerPhoneNumber';
import { FormControllerUsername } from '../../Components/Form/FormControllerUsername';
import { Example } from '../Example';

/**
 * The keys are the field names that `name` may refer to. Starting from empty strings keeps the
 * inputs controlled from the first render.
 */
const empty = { username: '', phoneNumber: '', fiscalCode: '', password: '', confirmPassword: '', code: '', token: '' };

export function FormPage() {
  // 'onChange' validates at every change, so messages appear without a submit.
  const { control } = useForm({ mode: 'onChange', defaultValues: empty });
  // Repeats two field names of the first form. With a shared control, text typed as the new
  // password would also land in the first password field.
  const change = useForm({ mode: 'onChange', defaultValues: { password: '', confirmPassword: '' } });
  // The first amount is in Italian notation, so '1.234,5' means 1234.5. Its limits are in cents,
  // and the maximum of 6000000 lies below the balance of 7000000, so it is reached first. The
  // second amount's range is just a text in `infoMessage`; no limit is passed.
  return (
    <>
      <Example title="user name">
        <FormControllerUsername control={control} name="username" required />
      </Example>
      <Example title="mobile number">
        <FormControllerPhoneNumber control={control} name="phoneNumber" required />
      </Example>
      <Example title="fiscal code">
        <FormControllerFiscalCode control={control} name="fiscalCode" required />
      </Example>
      <Example title="amount, with limits">
        <FormControllerAmount
          label="Importo"
          defaultValue="1.234,5"
          maxValue={60_000_00}
          availableBalance={70_000_00}
        />
      </Example>
      <Example title="amount, whole euros">
        <FormControllerAmount label="Soglia" defaultValue="1500" showCurrency integer infoMessage="Da 100 a 5.000 €" />
      </Example>
      <Example title="first password">
        <FormControllerCreatePassword control={control} name="password" required />
      </Example>
      <Example title="new password">
        <FormControllerNewPassword control={change.control} />
      </Example>
      <Example title="code by SMS">
        <FormControllerOTP control={control} name="code" />
      </Example>
      <Example title="code of a token, with a new SMS">
        <FormControllerOTP control={control} name="token" cellCount={8} onPressResend={() => {}} />
      </Example>
    </>
  );
}
