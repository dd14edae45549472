import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ConfirmationSheet } from '../../../Components/ConfirmationSheet';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ServiceIntro } from '../../../Components/ServiceIntro';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { AmountField } from '../../Payments/AmountField';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { texts } from './texts';
import { limits, useDepositAccountRecurringPaymentScreen } from './useDepositAccountRecurringPaymentScreen';

interface FlowProps {
  flow: ReturnType<typeof useDepositAccountRecurringPaymentScreen>;
}

/** Moves the same amount from the current account to the deposit account each month. */
export function DepositAccountRecurringPaymentScreen({ dossierNumber }: ProductPageProps) {
  const flow = useDepositAccountRecurringPaymentScreen(dossierNumber);
  const { done } = flow.t;
  switch (flow.page) {
    case 'details':
      return <Details flow={flow} />;
    case 'form':
      return <Steps flow={flow} />;
    default:
      return (
        <ConfirmationPage
          title={flow.isChange ? done.change : done.start}
          secondaryButton={{ text: done.settings, onPress: flow.openSettings }}
          button={{ text: done.account, onPress: flow.openAccount }}
        />
      );
  }
}

/** The days of the month on which the bank makes recurring payments. */
const days = [5, 15, 27];

function Steps({ flow }: FlowProps) {
  const { t, iban, form, isReady } = flow;
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={flow.giveUp}
      trackingPath={flow.trackingPath}
      steps={{
        amount: {
          ...t.amount,
          back: t.details.title,
          disabled: !isReady.amount,
          onNext: flow.leaveAmount,
          body: (
            <View style={styles.step}>
              <Fact label={t.amount.account} value={iban} />
              <AmountField label={t.amount.field} cents={form.cents} onChange={flow.setCents} limits={limits} />
            </View>
          ),
        },
        day: {
          ...t.day,
          disabled: !isReady.day,
          onNext: flow.leaveDay,
          body: (
            <ZynRadioGroup
              label={t.day.title}
              values={days}
              selected={form.day}
              onChangeSelected={flow.chooseDay}
              style={styles.step}
            >
              {days.map((day) => (
                <ZynCard key={day} goToButton title={`Il ${day} del mese`} />
              ))}
            </ZynRadioGroup>
          ),
        },
        recap: {
          ...t.recap,
          biometricsAuthentication: true,
          onNext: flow.confirm,
          body: (
            <View style={styles.step}>
              <Fact label={t.amount.account} value={iban} />
              <Fact label={t.recap.amount} value={formatEuros(form.cents)} />
              <Fact label={t.recap.day} value={`Il ${form.day} del mese`} />
            </View>
          ),
        },
      }}
    />
  );
}

function Details({ flow }: FlowProps) {
  const { t, plan, isActive, trackingPath } = flow;
  const { details, help, ending } = t;
  return (
    <ServicePage
      title={details.title}
      back={details.back}
      onBack={flow.back}
      help={<HowItWorks light {...help} title={details.title} page={trackingPath} />}
      bottom={
        flow.detail.data && (
          <ZynButton buttonType="primary" text={isActive ? details.change : details.start} onPress={flow.start} />
        )
      }
    >
      <ReadState read={flow.detail}>
        {() => (
          <>
            <View style={styles.state}>
              <View>
                <ZynText as="caption">{details.state}</ZynText>
                <ZynStateDot active={isActive} variant={isActive ? 'active' : 'paused'} text={plan.state} />
              </View>
              {isActive && <TextLink text={details.end} onPress={flow.askToEnd} />}
            </View>
            {isActive ? (
              <>
                <Fact label={details.amount} value={plan.cents ? formatEuros(plan.cents) : details.unknown} />
                <Fact label={details.day} value={plan.day ? `Il ${plan.day} di ogni mese` : details.unknown} />
              </>
            ) : (
              <ServiceIntro icon="icon-zyner-versamentoricorrente" text={help.text} />
            )}
          </>
        )}
      </ReadState>
      <ZynDrawer
        visible={flow.isEnding}
        onClose={flow.stay}
        trackingPath={trackingPath}
        trackingStepName={texts.ending.title.builtIn}
      >
        <ConfirmationSheet ready biometricsAuthentication title={ending.title} onConfirm={flow.end} onClose={flow.stay}>
          <ZynText>{ending.text}</ZynText>
        </ConfirmationSheet>
      </ZynDrawer>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
