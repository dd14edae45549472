import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ConfirmationSheet } from '../../../Components/ConfirmationSheet';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { AmountField } from '../../Payments/AmountField';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { texts } from './texts';
import { limits, useDepositAccountRecurringPaymentScreen } from './useDepositAccountRecurringPaymentScreen';

const { details, help, ending, step1, step2, step3, done } = texts;

/** On which the bank makes such payments. */
const days = [5, 15, 27];

/** Moves the same amount from the current account to the deposit account each month. */
export function DepositAccountRecurringPaymentScreen({ dossierNumber }: ProductPageProps) {
  const components = useCms('DepositAccountRecurringPaymentComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const flow = useDepositAccountRecurringPaymentScreen(dossierNumber, titleOf(2, ending.done));
  const { iban, wish, trackingPath } = flow;

  if (flow.page === 'done') {
    return (
      <ConfirmationPage
        title={flow.isChange ? titleOf(7, done.change) : titleOf(6, done.start)}
        secondaryButton={{ text: done.settings, onPress: flow.openSettings }}
        button={{ text: done.account, onPress: flow.openAccount }}
      />
    );
  }

  if (flow.page === 'form') {
    return (
      <OldStepFlow
        items={[
          {
            title: titleOf(3, step1.title),
            back: titleOf(0, step1.back),
            next: texts.next,
            disableCTA: !flow.isReady.amount,
            actionNext: flow.reach(2, step2.title),
            actionBack: flow.giveUp,
          },
          {
            title: titleOf(4, step2.title),
            back: titleOf(3, step2.back),
            next: texts.next,
            disableCTA: !flow.isReady.day,
            actionNext: flow.reach(3, step3.title),
          },
          {
            title: titleOf(5, step3.title),
            back: titleOf(4, step3.back),
            next: step3.next,
            biometricsAuthentication: true,
            actionNext: flow.confirm,
          },
        ]}
        context={texts}
        rightElement
        cancel={flow.giveUp}
        trackingPath={trackingPath}
      >
        <View style={styles.step}>
          <Fact label={step1.account} value={iban} />
          <AmountField label={step1.amount} cents={wish.cents} onChange={flow.setCents} limits={limits} />
        </View>
        <ZynRadioGroup
          label={step2.title}
          values={days}
          selected={wish.day}
          onChangeSelected={flow.chooseDay}
          style={styles.step}
        >
          {days.map((day) => (
            <ZynCard key={day} goToButton title={`Il ${day} del mese`} />
          ))}
        </ZynRadioGroup>
        <View style={styles.step}>
          <Fact label={step1.account} value={iban} />
          <Fact label={step3.amount} value={formatEuros(wish.cents)} />
          <Fact label={step3.day} value={`Il ${wish.day} del mese`} />
        </View>
      </OldStepFlow>
    );
  }

  const { plan, isActive } = flow;
  return (
    <ServicePage
      title={titleOf(0, details.title)}
      back={details.back}
      onBack={flow.back}
      help={
        <HowItWorks
          light
          text={cmsText(components[0]?.subtitle, help.link)}
          title={titleOf(0, help.title)}
          explanation={cmsText(components[0]?.text, help.text)}
          button={help.button}
          page={trackingPath}
        />
      }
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
            {isActive && (
              <>
                <Fact label={details.amount} value={plan.cents ? formatEuros(plan.cents) : details.unknown} />
                <Fact label={details.day} value={plan.day ? `Il ${plan.day} di ogni mese` : details.unknown} />
              </>
            )}
          </>
        )}
      </ReadState>
      <ZynDrawer
        visible={flow.isEnding}
        onClose={flow.stay}
        trackingPath={trackingPath}
        trackingStepName={ending.title}
      >
        <ConfirmationSheet
          ready
          biometricsAuthentication
          title={titleOf(1, ending.title)}
          // Whoever gives up has been told, or wanted to.
          onConfirm={() => void flow.end().catch(() => {})}
          onClose={flow.stay}
        >
          <ZynText>{cmsText(components[1]?.subtitle, ending.text)}</ZynText>
        </ConfirmationSheet>
      </ZynDrawer>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
