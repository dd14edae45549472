import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { AmountField } from '../../Payments/AmountField';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { dayRules } from '../../Payments/executionDay';
import { PayingAccount } from '../../Payments/PayingAccount';
import { ReasonField } from '../../Payments/ReasonField';
import { RecurringPlan } from '../../Payments/RecurringPlan';
import { Recap } from './Recap';
import { texts } from './texts';
import { planRules, useGirocontoScreen } from './useGirocontoScreen';

const { step1, step2, step3, step4_ric, step4, recap, confirmation } = texts;

/** Moves money from one account of the customer's to another. */
export function GirocontoScreen({ route }: ScreenProps<'NuovoGiroconto'>) {
  const form = useGirocontoScreen(route.params ?? {});
  const { titles, isRecurring, isReady, payer, payee, reach, values, change } = form;
  if (form.isDone) {
    return <ConfirmationPage title={titles.confirmation} button={{ text: confirmation.button, onPress: form.leave }} />;
  }

  const planStep: StepFlowItem = {
    title: titles.plan,
    back: titles.backToAmount,
    next: step4_ric.next,
    disableCTA: !isReady.plan,
    actionNext: reach(5, step4.title_ric),
  };
  const items: StepFlowItem[] = [
    {
      title: titles.payer,
      back: step1.backTitle,
      next: step1.next,
      disableCTA: !payer.account,
      actionNext: reach(2, step2.title),
      actionBack: () => navigateBack(),
    },
    {
      title: titles.payee,
      back: titles.backToPayer,
      next: step2.next,
      disableCTA: !payee.account,
      actionNext: reach(3, step3.title),
    },
    {
      title: titles.amount,
      back: titles.backToPayee,
      next: step3.next,
      disableCTA: !isReady.amount,
      actionNext: reach(4, isRecurring ? step4_ric.title : undefined),
    },
    ...(isRecurring ? [planStep] : []),
    {
      title: titles.reason,
      back: isRecurring ? titles.plan : titles.backToAmount,
      next: step4.next,
      disableCTA: !isReady.reason,
      actionNext: isRecurring ? reach(6, recap.title) : reach(5, step4.title),
    },
    {
      title: titles.recap,
      back: titles.backToReason,
      next: recap.next,
      biometricsAuthentication: true,
      actionNext: form.confirm,
    },
  ];

  return (
    <OldStepFlow items={items} context={texts} rightElement cancel={() => navigateBack()} trackingPath={form.page}>
      <PayingAccount
        accounts={form.payers}
        selected={payer.account}
        onSelect={payer.choose}
        heading={step1.titleSection}
        titleOf={() => step1.cardTitle}
        isLocked={form.isLocked}
      />
      <View style={styles.step}>
        <View style={styles.person}>
          <Named label={step2.name} value={form.person.name} />
          <Named label={step2.surname} value={form.person.lastName} />
        </View>
        <PayingAccount
          accounts={form.payees}
          selected={payee.account}
          onSelect={payee.choose}
          heading={step2.titleSection}
          titleOf={(account) => (form.deposits.includes(account) ? step2.cardTitle2 : step2.cardTitle1)}
        />
      </View>
      <AmountField
        label={step3.importo}
        cents={values.cents}
        onChange={(cents) => change({ cents, keepsAmount: false })}
        limits={form.limits}
        note={`Saldo disponibile ${formatEuros(payer.account?.availableBalance)}`}
      />
      {isRecurring ? (
        <View>
          <RecurringPlan
            plan={values.plan}
            onChange={(changed) => change({ plan: { ...values.plan, ...changed } })}
            rules={planRules}
            texts={step4_ric}
            trackingPath={form.page}
          />
        </View>
      ) : null}
      <View style={styles.fields}>
        {!isRecurring && (
          <ExecutionDate
            label={step4.executionDate}
            rule={dayRules.ownTransfer}
            day={values.day}
            onChange={(day) => change({ day })}
            hint={step4.dataHint}
            isOptional
          />
        )}
        <ReasonField
          label={step4.causale}
          value={values.reason}
          onChange={(reason) => change({ reason, keepsReason: false })}
          findProblem={form.findReasonProblem}
        />
      </View>
      <Recap
        from={payer.account}
        to={payee.account}
        person={form.person}
        cents={values.cents}
        reason={values.reason}
        day={values.day}
        plan={isRecurring ? values.plan : undefined}
      />
    </OldStepFlow>
  );
}

const Named = ({ label, value }: { label: string; value: string }) => (
  <View>
    <ZynText as="caption">{label}</ZynText>
    <ZynText as="label">{value}</ZynText>
  </View>
);

const styles = StyleSheet.create({
  step: { gap: Space.huge },
  person: { gap: Space.medium },
  fields: { gap: Space.medium },
});
