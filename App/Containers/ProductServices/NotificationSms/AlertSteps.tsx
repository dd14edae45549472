import { useState } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText } from '../../../Services/content';
import { Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import { isOfDigitalBank } from '../productPages';
import { Fact } from '../Fact';
import { catalogue } from './catalogue';
import type { SmsAlert } from './smsService';
import type { SmsPage } from './smsPages';
import { texts } from './texts';
import type { useNotificationSms } from './useNotificationSms';

const { steps } = texts;

/** Of a credit card, in cents: smaller payments are never told of. */
const LEAST = 5000;

interface AlertStepsProps {
  row: SmsPage;
  alert: SmsAlert;
  flow: ReturnType<typeof useNotificationSms>;
}

/** Which number, and for some alerts what is worth a message, or the way it comes. */
export function AlertSteps({ row, alert, flow }: AlertStepsProps) {
  const { product, places } = row;
  const { components, save, reach } = flow;
  const titleOf = (place: number | undefined, builtIn: string) =>
    cmsText(place === undefined ? undefined : components[place]?.title, builtIn);
  const form = useForm({ mode: 'onChange', defaultValues: { phone: '' } });
  const { isValid } = useFormState({ control: form.control });
  /** Whole euros, in cents. */
  const [cents, setCents] = useState<number | null>(null);
  const [hasOwnThreshold, setHasOwnThreshold] = useState<boolean>();
  const [byEmail, setByEmail] = useState(false);

  const { title } = catalogue[alert.code];
  const isAccount = product === 'C_COR';
  const asksThreshold = alert.code === 'UTIL' && (product === 'CA' || product === 'C_DEB');
  const isPromotion = alert.code === 'PROMOINST';
  const signs = isOfDigitalBank(row);
  const least = product === 'CA' ? LEAST : 0;
  const isThresholdValid = cents !== null && cents >= least;
  const everything = product === 'CA' ? 'ogni transazione superiore a €50' : 'ogni transazione';

  const send = () => {
    const phone = form.getValues('phone');
    if (isAccount) return save({ isOn: true, phone, threshold: (cents ?? 0) / 100 });
    if (!asksThreshold) return save({ isOn: true, phone, byEmail });
    return save({ isOn: true, phone, threshold: String((hasOwnThreshold ? (cents ?? 0) : least) / 100) });
  };
  const confirm = alert.isOn ? texts.confirmChange : texts.confirm;

  const phoneStep: StepFlowItem = {
    title: isAccount
      ? titleOf(alert.isOn ? places.phoneOfChange : places.phone, alert.isOn ? steps.account.change : steps.account.on)
      : titleOf(places.phone, steps.phone.title),
    back: isAccount ? steps.account.back : title,
    next: asksThreshold || isPromotion ? texts.next : confirm,
    biometricsAuthentication: isAccount && !alert.isOn,
    disableCTA: !isValid || (isAccount && !isThresholdValid),
    actionNext: asksThreshold
      ? () => reach(2, steps.threshold.title)
      : isPromotion
        ? () => reach(2, steps.promotions.title)
        : send,
    actionBack: flow.stopChanging,
  };
  const items: StepFlowItem[] = [
    phoneStep,
    asksThreshold
      ? {
          title: hasOwnThreshold === undefined ? titleOf(places.threshold, steps.threshold.title) : texts.threshold,
          back: steps.threshold.back,
          next: texts.next,
          disableCTA: hasOwnThreshold === undefined || (hasOwnThreshold && !isThresholdValid),
          actionNext: () => reach(3, steps.recap.title),
        }
      : {
          title: titleOf(places.promotions, steps.promotions.title),
          back: steps.promotions.back,
          next: confirm,
          actionNext: send,
        },
    {
      title: titleOf(places.recap, steps.recap.title),
      back: steps.recap.back,
      next: signs ? texts.confirm : texts.confirmByCode,
      biometricsAuthentication: signs,
      actionNext: send,
    },
  ];

  const threshold = (label: string, problem: string) => (
    <FormControllerAmount
      label={label}
      integer
      roundDecimal
      minValue={least || undefined}
      minMessage={problem}
      infoMessage={problem}
      defaultValue={cents === null ? undefined : formatAmount(cents)}
      onChangeValue={setCents}
      onBlur={setCents}
    />
  );

  return (
    <OldStepFlow
      items={items}
      context={{ cancelDrawer: texts.cancelDrawer }}
      rightElement
      cancel={flow.leaveFlow}
      trackingPath={row.page}
    >
      <View style={styles.fields}>
        <FormControllerPhoneNumber control={form.control} name="phone" label={steps.phone.label} helpmsg="" required />
        {isAccount && threshold(steps.account.label, 'Inserisci un importo valido')}
      </View>
      {asksThreshold ? (
        <View style={styles.fields}>
          <ZynText as="label">{steps.threshold.question}</ZynText>
          <ZynRadioGroup
            label={steps.threshold.question}
            values={[false, true]}
            selected={hasOwnThreshold}
            onChangeSelected={setHasOwnThreshold}
            style={styles.choice}
          >
            <ZynCard goToButton title={`Per ${everything}`} />
            <ZynCard goToButton title={steps.threshold.own} />
          </ZynRadioGroup>
          {hasOwnThreshold &&
            threshold(
              steps.threshold.label,
              least ? 'Inserisci un importo superiore a 50,00€' : 'Inserisci un importo valido',
            )}
        </View>
      ) : isPromotion ? (
        <View style={styles.fields}>
          <ZynRadioGroup
            label={steps.promotions.title}
            values={[false, true]}
            selected={byEmail}
            onChangeSelected={setByEmail}
            style={styles.choice}
          >
            <ZynCard goToButton title="SMS" />
            <ZynCard goToButton title="SMS e email" />
          </ZynRadioGroup>
          {byEmail && <ZynText>{`Riceverai la comunicazione a questo indirizzo ${flow.email}`}</ZynText>}
        </View>
      ) : null}
      {asksThreshold ? (
        <View style={styles.fields}>
          <Fact label={texts.phone} value={form.getValues('phone')} />
          <Fact label={texts.threshold} value={hasOwnThreshold ? formatEuros(cents) : `Dopo ${everything}`} />
        </View>
      ) : null}
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({ fields: { gap: Space.large }, choice: { gap: Space.medium } });
