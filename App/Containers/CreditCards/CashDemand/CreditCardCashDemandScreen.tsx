import { StyleSheet } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { InfoPage } from '../../../Components/InfoPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { cmsText } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { formatEuros } from '../../../Utils/amounts';
import { AmountField } from '../../Payments/AmountField';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { RefundMode, refundModes } from '../../Payments/RefundMode';
import { renameForAgreement149 } from '../../Products/texts';
import { texts } from './texts';
import { useCreditCardCashDemandScreen } from './useCreditCardCashDemandScreen';

const { intro, confirmation, cancelDrawer } = texts;
const { step1, step2, step3 } = texts.importo;

type Flow = ReturnType<typeof useCreditCardCashDemandScreen>;

/** Moves money from what a credit card has left to the customer's account. */
export function CreditCardCashDemandScreen({ route }: ScreenProps<'CreditCardCashDemand'>) {
  const flow = useCreditCardCashDemandScreen(route.params ?? {});
  return (
    <>
      {flow.page === 'intro' && <Introduction flow={flow} />}
      {flow.page === 'importo' && <Steps flow={flow} />}
      {flow.page === 'confirmation' && <Done flow={flow} />}
      {flow.drawers}
    </>
  );
}

function Introduction({ flow: { agreement, components, titleOf, begin } }: { flow: Flow }) {
  const branded = (text: string) => renameForAgreement149(agreement, text);
  return (
    <InfoPage
      title={agreement === '149' ? branded(intro.title) : titleOf(0, intro.title)}
      back={intro.back}
      drawing="card"
      text={cmsText(components[0]?.customParameters?.[0]?.value, intro.text)}
      button={{ text: branded(intro.button), onPress: begin }}
    />
  );
}

function Steps({ flow }: { flow: Flow }) {
  const { agreement, titleOf, available, cents, refundType } = flow;
  const branded = (text: string) => renameForAgreement149(agreement, text);
  const items: StepFlowItem[] = [
    {
      title: titleOf(1, step1.title),
      back: branded(step1.back),
      next: step1.next,
      disableCTA: !flow.isAmountReady,
      actionNext: flow.reachMode,
      actionBack: flow.backToIntro,
    },
    {
      title: titleOf(2, step2.title),
      back: step2.back,
      next: step2.next,
      disableCTA: !refundType,
      actionNext: flow.reachRecap,
    },
    {
      title: titleOf(3, step3.title),
      back: step3.back,
      next: step3.next,
      biometricsAuthentication: true,
      actionNext: flow.confirm,
    },
  ];
  const question = { ...cancelDrawer, title: branded(cancelDrawer.title), text: branded(cancelDrawer.text) };
  return (
    <OldStepFlow
      items={items}
      context={{ cancelDrawer: question }}
      rightElement
      cancel={flow.backToIntro}
      trackingPath={flow.trackingPath}
    >
      <AmountField
        label={step1.inputLabel}
        cents={cents}
        onChange={flow.setCents}
        limits={flow.limits}
        note={`Puoi richiedere fino a ${formatEuros(available)}`}
      />
      <RefundMode label={step2.title} selected={refundType} onSelect={flow.setRefundType} />
      <PaymentRecap
        sections={[
          {
            rows: [
              [step3.text1, formatEuros(available)],
              [step3.text2, formatEuros(cents)],
              [step3.text3, formatEuros(available - (cents ?? 0))],
              [step3.text4, refundType && refundModes[refundType]],
            ],
          },
        ]}
      />
    </OldStepFlow>
  );
}

function Done({ flow: { arrival, agreement, components, titleOf, leave } }: { flow: Flow }) {
  const subtitleOf = (place: number, builtIn: string) => cmsText(components[place]?.subtitle, builtIn);
  if (arrival === 'ownAccount') {
    const { title, text, text2, button } = confirmation;
    return (
      <ConfirmationPage
        title={agreement === '149' ? renameForAgreement149(agreement, title) : titleOf(5, title)}
        // The account stands below, by itself.
        text={cmsText(components[5]?.subtitle?.replace('Conto Corrente Zynera', ''), text)}
        button={{ text: button, onPress: leave }}
      >
        <ZynText as="label" style={styles.account}>
          {text2}
        </ZynText>
      </ConfirmationPage>
    );
  }
  return (
    <ConfirmationPage
      isPending
      title={titleOf(arrival === 'otherAccount' ? 4 : 6, confirmation.title)}
      text={arrival === 'otherAccount' ? subtitleOf(4, confirmation.waitText) : subtitleOf(6, confirmation.bollettino)}
      button={{ text: confirmation.waitButton, onPress: leave }}
    />
  );
}

const styles = StyleSheet.create({ account: { textDecorationLine: 'underline' } });
