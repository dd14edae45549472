import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { cmsText, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { AmountField } from '../../Payments/AmountField';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { OutcomeUnknown } from '../../Payments/OutcomeUnknown';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { checkOf } from './DepositAccountFundsTransferService';
import { texts } from './texts';
import { limits, useDepositAccountFundsTransferScreen } from './useDepositAccountFundsTransferScreen';

const { step1, step2, step3, recap, help, done, unknown } = texts;

/** Moves money from a deposit account back to the current account that it belongs to. */
export function DepositAccountFundsTransferScreen({ dossierNumber }: ProductPageProps) {
  const flow = useDepositAccountFundsTransferScreen(dossierNumber);
  const components = useCms('DepositAccountFundsTransferComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { to, trackingPath, isReady } = flow;

  if (flow.end === 'unknown') return <OutcomeUnknown {...unknown} onLeave={flow.openAccount} />;
  if (flow.end === 'done') {
    return (
      <ConfirmationPage
        title={titleOf(3, done.title)}
        secondaryButton={{ text: done.again, onPress: flow.startAgain }}
        button={{ text: done.account, onPress: flow.openAccount }}
      />
    );
  }

  const accounts = (
    <>
      <Fact label={texts.deposit} value={dossierNumber} />
      <ReadState read={flow.detail}>{() => <Fact label={texts.current} value={to?.iban} />}</ReadState>
    </>
  );
  return (
    <OldStepFlow
      items={[
        {
          title: titleOf(0, step1.title),
          back: step1.back,
          next: texts.next,
          disableCTA: !isReady.amount,
          actionNext: flow.leaveAmount,
          actionBack: flow.leave,
          hasHeaderChildren: true,
          headerChildren: (
            <HowItWorks
              light
              text={cmsText(components[0]?.subtitle, help.link)}
              title={titleOf(0, help.title)}
              explanation={cmsText(components[0]?.text, help.text)}
              button={help.button}
              page={trackingPath}
            />
          ),
        },
        {
          title: titleOf(1, step2.title),
          back: step2.back,
          next: texts.next,
          disableCTA: !isReady.day,
          actionNext: flow.leaveDay,
        },
        {
          title: titleOf(2, step3.title),
          back: step3.back,
          next: step3.next,
          biometricsAuthentication: true,
          actionNext: flow.confirm,
        },
      ]}
      context={texts}
      rightElement
      cancel={flow.leave}
      trackingPath={trackingPath}
    >
      <View style={styles.step}>
        {accounts}
        <AmountField
          label={step1.amount}
          cents={flow.cents}
          onChange={flow.setCents}
          limits={limits}
          note={flow.balance == null ? undefined : `${step1.balance} ${formatEuros(flow.balance)}`}
        />
      </View>
      <View style={styles.step}>
        {accounts}
        <ExecutionDate
          label={step2.day}
          title={step2.day}
          rule={flow.rule}
          day={flow.day}
          hint={step2.note}
          onChange={flow.setDay}
        />
      </View>
      <Recap dossierNumber={dossierNumber} flow={flow} />
    </OldStepFlow>
  );
}

interface RecapProps {
  dossierNumber: string;
  flow: ReturnType<typeof useDepositAccountFundsTransferScreen>;
}

/** What is about to be confirmed. */
function Recap({ dossierNumber, flow: { order, prepared, isWire, person } }: RecapProps) {
  if (!order) return null;
  const { recipientCurrentAccount: payee, fees } = checkOf(prepared);
  const day = printDate(order.day);
  const payeeRows: DetailRow[] = isWire
    ? [
        [recap.iban, payee?.iban],
        [recap.bank, payee?.bank],
        [recap.agency, payee?.agency],
      ]
    : [[texts.current, order.to.iban]];
  const costs: DetailRow[] = [
    [recap.fees, payee && formatEuros(centsOf(fees))],
    [recap.total, payee && formatEuros(order.cents + centsOf(fees))],
    [recap.settlement, day],
  ];
  return (
    <PaymentRecap
      sections={[
        {
          title: recap.from,
          rows: [
            [texts.deposit, dossierNumber],
            [recap.holder, person],
          ],
        },
        { title: recap.payee, rows: [[recap.holder, person], ...payeeRows] },
        {
          title: recap.transfer,
          rows: [[recap.amount, formatEuros(order.cents)], ...(isWire ? costs : []), [recap.day, day]],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ step: { gap: Space.large } });
