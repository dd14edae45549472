import { StyleSheet, View } from 'react-native';
import { ZynStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { AmountField } from '../../Payments/AmountField';
import { PayeeStep } from '../../Payments/Payee/PayeeStep';
import { PayingAccount } from '../../Payments/PayingAccount';
import type { TransferDetail } from '../../Payments/transferPayments';
import type { TakenUp } from '../../Payments/useTakenUp';
import { formatEuros } from '../../../Utils/amounts';
import { AccountBanner, useAccountName } from './AccountBanner';
import { EndPages } from './EndPages';
import { MethodCards } from './MethodCards';
import { Recap } from './Recap';
import { Terms } from './Terms';
import { texts } from './texts';
import { useBonificoSepaScreen } from './useBonificoSepaScreen';
import type { SepaFlow } from './useBonificoSepaScreen';

const { step1, step2, step3, step4, step5, step6 } = texts;

/** Sends money to somebody else: as an ordinary transfer, an urgent one or at once. */
export function BonificoSepaScreen({ route }: ScreenProps<'BonificoSepa'>) {
  const given = route.params ?? {};
  // Another payment to begin with is another form.
  return <BonificoSepa key={`${given.mov?.identificationKey} ${given.repeat}`} {...given} />;
}

function BonificoSepa(given: TakenUp<TransferDetail>) {
  const flow = useBonificoSepaScreen(given);
  return flow.end ? <EndPages end={flow.end} flow={flow} /> : <Steps flow={flow} />;
}

/** In the order of the steps; a step says here how it is left, and what it waits for. */
function useItems(flow: SepaFlow): StepFlowItem[] {
  const [account] = useCms('BonificoSepa');
  const { payeeStep, instalments, method, isReady } = flow;
  const banner: StepFlowItem = {
    hasHeaderChildren: !!flow.account,
    headerChildren: flow.account && <AccountBanner account={flow.account} />,
  };
  /** Where a method that can't be had any more is chosen anew. */
  const METHOD = 3;
  const needsMethod = method ? undefined : METHOD;
  return [
    {
      title: cmsText(account?.title, step1.title),
      back: step1.back,
      next: step1.next,
      disableCTA: !flow.account,
      actionNext: flow.leaveAccount,
      actionBack: flow.leave,
      stepHandling: flow.isRedirected ? 5 : flow.accounts.length === 1 ? 1 : undefined,
    },
    {
      ...banner,
      back: step2.back,
      next: step2.next,
      disableCTA: !isReady.amount,
      actionNext: flow.leaveAmount,
      actionBack: flow.leave,
      disableChangeStepBack: true,
    },
    {
      ...banner,
      back: payeeStep.isAtList ? step3.back : step3.backToList,
      actionBack: payeeStep.back,
      disableChangeStepBack: !payeeStep.isAtList,
      stepHandling: flow.isPayeeSettled ? METHOD : undefined,
      disableZynContainer: true,
      scrollDisabled: true,
      containerCustomStyle: styles.whole,
    },
    {
      ...banner,
      back: step4.back,
      next: step4.next,
      disableCTA: !method || flow.methods.isLoading,
      actionNext: flow.leaveMethod,
      actionBack: flow.returnToPayee,
    },
    {
      ...banner,
      back: instalments.isOpen ? step5.backToDate : step5.back,
      next: step5.next,
      nextOuterLabel: instalments.isLoading ? step5.checking : undefined,
      disableCTA: !isReady.terms || instalments.isLoading || (instalments.isOpen && !instalments.plan),
      actionNext: flow.prepare,
      // It stands there before it can be had: no button moves under a finger.
      secondaryNext:
        (instalments.isLoading || instalments.plans.length > 0) && !instalments.isOpen ? step5.instalments : undefined,
      disableSecondaryCTA: !isReady.terms || instalments.isLoading,
      secondaryNextAction: flow.openPlans,
      actionBack: instalments.isOpen ? instalments.close : flow.returnToMethod,
      disableChangeStepBack: instalments.isOpen,
      hideProgressBar: instalments.isOpen,
      stepHandling: needsMethod,
    },
    {
      title: step6.title,
      back: step6.back,
      next: step6.next,
      biometricsAuthentication: true,
      actionNext: flow.confirm,
      actionBack: flow.returnToTerms,
      stepHandling: needsMethod,
    },
  ];
}

function Steps({ flow }: { flow: SepaFlow }) {
  const items = useItems(flow);
  const accountName = useAccountName();
  const { values, change, methods, method, saldoTolvena } = flow;
  const line = saldoTolvena === null ? undefined : `${step2.line} ${formatEuros(saldoTolvena)}`;
  return (
    <ZynStepFlow
      items={items}
      context={texts}
      rightElement
      cancel={flow.leave}
      trackingPath={flow.page}
      shadowedButton={flow.isPayeeSettled}
    >
      <PayingAccount
        accounts={flow.accounts}
        selected={flow.account}
        onSelect={flow.chooseAccount}
        heading={step1.heading}
        titleOf={() => accountName}
        showsBalance
      />
      <View style={styles.step}>
        <ZynText as="title">{step2.title}</ZynText>
        <AmountField
          label={step2.amount}
          cents={values.cents}
          onChange={(cents) => change({ cents })}
          limits={flow.limits}
          note={line}
        />
      </View>
      <PayeeStep step={flow.payeeStep} />
      <View style={styles.step}>
        <ZynText as="title">{step4.title}</ZynText>
        {methods.isLoading ? (
          <ZynListLoader />
        ) : (
          <MethodCards
            label={step4.title}
            cards={methods.cards}
            selected={method}
            onSelect={(chosen) => change({ method: chosen })}
          />
        )}
      </View>
      <Terms flow={flow} />
      <Recap
        order={flow.order}
        check={flow.check}
        fee={methods.cards.find((card) => card.method === flow.order?.method)?.fee ?? ''}
      />
    </ZynStepFlow>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.huge },
  whole: { maxWidth: '100%', paddingVertical: 0, paddingHorizontal: 0 },
});
