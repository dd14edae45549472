import { useState } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { StepNotDone, ZynStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import { isOfDigitalBank } from '../productPages';
import { catalogue, MIN_CARD_THRESHOLD } from './catalogue';
import type { SmsPage } from './smsPages';
import type { SmsAlert } from './smsService';
import { texts } from './texts';
import type { SmsFlow } from './useNotificationSms';

const { steps } = texts;

interface AlertStepsProps {
  row: SmsPage;
  alert: SmsAlert;
  flow: SmsFlow;
}

export function AlertSteps({ row, alert, flow }: AlertStepsProps) {
  const { product } = row;
  const { t, save, reach } = flow;
  const form = useForm({ mode: 'onChange', defaultValues: { phone: '' } });
  const { isValid } = useFormState({ control: form.control });
  const phone = useWatch({ control: form.control, name: 'phone' });
  /** The threshold in cents, always whole euros. */
  const [cents, setCents] = useState<number | null>(null);
  const [hasOwnThreshold, setHasOwnThreshold] = useState<boolean>();
  const [byEmail, setByEmail] = useState(false);

  const { title } = catalogue[alert.code];
  const isAccount = product === 'C_COR';
  const asksThreshold = alert.code === 'UTIL' && (product === 'CA' || product === 'C_DEB');
  const isPromotion = alert.code === 'PROMOINST';
  const signs = isOfDigitalBank(row);
  const minThreshold = product === 'CA' ? MIN_CARD_THRESHOLD : 0;
  const isThresholdValid = cents !== null && cents >= minThreshold;
  const everyPayment = minThreshold ? `ogni transazione superiore a ${formatEuros(minThreshold)}` : 'ogni transazione';

  const send = () => {
    if (isAccount) return save({ isOn: true, phone, threshold: (cents ?? 0) / 100 });
    if (!asksThreshold) return save({ isOn: true, phone, byEmail });
    return save({ isOn: true, phone, threshold: String((hasOwnThreshold ? (cents ?? 0) : minThreshold) / 100) });
  };
  const confirm = alert.isOn ? texts.confirmChange : texts.confirm;

  const threshold = (label: string, problem: string) => (
    <FormControllerAmount
      label={label}
      integer
      roundDecimal
      minValue={minThreshold || undefined}
      minMessage={problem}
      infoMessage={problem}
      defaultValue={cents === null ? undefined : formatAmount(cents)}
      onChangeValue={setCents}
      onBlur={setCents}
    />
  );

  return (
    <ZynStepFlow
      question={texts.cancelDrawer}
      leave={flow.leaveFlow}
      trackingPath={row.page}
      steps={{
        phone: {
          title: isAccount ? (alert.isOn ? t.steps.accountChange : t.steps.accountOn) : t.steps.phone,
          back: isAccount ? steps.account.back : title,
          next: asksThreshold || isPromotion ? texts.next : confirm,
          biometricsAuthentication: isAccount && !alert.isOn,
          disabled: !isValid || (isAccount && !isThresholdValid),
          onNext: asksThreshold
            ? () => reach(2, steps.threshold.title)
            : isPromotion
              ? () => reach(2, steps.promotions.title)
              : send,
          // If the product has a list of alerts, "Annulla" leads to that list, but Back to the alert's own page.
          onBack: () => {
            flow.stopChanging();
            throw new StepNotDone();
          },
          body: (
            <View style={styles.fields}>
              <FormControllerPhoneNumber
                control={form.control}
                name="phone"
                label={steps.phone.label}
                helpmsg=""
                required
              />
              {isAccount && threshold(steps.account.label, 'Inserisci un importo valido')}
            </View>
          ),
        },
        threshold: asksThreshold && {
          title: hasOwnThreshold === undefined ? t.steps.threshold : texts.threshold,
          back: steps.threshold.back,
          next: texts.next,
          disabled: hasOwnThreshold === undefined || (hasOwnThreshold && !isThresholdValid),
          onNext: () => reach(3, steps.recap.title),
          body: (
            <View style={styles.fields}>
              <ZynText as="label">{steps.threshold.question}</ZynText>
              <ZynRadioGroup
                label={steps.threshold.question}
                values={[false, true]}
                selected={hasOwnThreshold}
                onChangeSelected={setHasOwnThreshold}
                style={styles.choice}
              >
                <ZynCard goToButton title={`Per ${everyPayment}`} />
                <ZynCard goToButton title={steps.threshold.own} />
              </ZynRadioGroup>
              {hasOwnThreshold &&
                threshold(
                  steps.threshold.label,
                  minThreshold
                    ? `Inserisci un importo superiore a ${formatEuros(minThreshold)}`
                    : 'Inserisci un importo valido',
                )}
            </View>
          ),
        },
        promotions: isPromotion && {
          title: t.steps.promotions,
          back: steps.promotions.back,
          next: confirm,
          onNext: send,
          body: <Promotions byEmail={byEmail} onChange={setByEmail} email={flow.email} />,
        },
        recap: asksThreshold && {
          title: t.steps.recap,
          back: steps.recap.back,
          next: signs ? texts.confirm : texts.confirmByCode,
          biometricsAuthentication: signs,
          onNext: send,
          body: (
            <View style={styles.fields}>
              <Fact label={texts.phone} value={phone} />
              <Fact label={texts.threshold} value={hasOwnThreshold ? formatEuros(cents) : `Dopo ${everyPayment}`} />
            </View>
          ),
        },
      }}
    />
  );
}

interface PromotionsProps {
  byEmail: boolean;
  onChange: (byEmail: boolean) => void;
  email: string;
}

const Promotions = ({ byEmail, onChange, email }: PromotionsProps) => (
  <View style={styles.fields}>
    <ZynRadioGroup
      label={steps.promotions.title}
      values={[false, true]}
      selected={byEmail}
      onChangeSelected={onChange}
      style={styles.choice}
    >
      <ZynCard goToButton title="SMS" />
      <ZynCard goToButton title="SMS e email" />
    </ZynRadioGroup>
    {byEmail && <ZynText>{`Riceverai la comunicazione a questo indirizzo ${email}`}</ZynText>}
  </View>
);

const styles = StyleSheet.create({ fields: { gap: Space.large }, choice: { gap: Space.medium } });
