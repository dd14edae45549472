import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { SelectField } from '../../../Components/Form/SelectField';
import { InfoPage } from '../../../Components/InfoPage';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { TypedField } from '../../Payments/TypedField';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { areFundsKnown, findReasonProblem, sources } from './funds';
import type { Source } from './funds';
import { useLoanEarlyRepaymentScreen } from './useLoanEarlyRepaymentScreen';
import type { EarlyRepaymentFlow } from './useLoanEarlyRepaymentScreen';

const options = (Object.keys(sources) as Source[]).map((value) => ({ value, label: value }));

export function LoanEarlyRepaymentScreen({ dossierNumber }: ProductPageProps) {
  const flow = useLoanEarlyRepaymentScreen(dossierNumber);
  const { t, page, asked, canAsk } = flow;
  const { intro, done } = t;

  if (page === 'done') {
    return (
      <ConfirmationPage
        isPending
        title={done.title}
        text={done.text}
        button={{ text: done.button, onPress: flow.leave }}
      />
    );
  }
  if (page === 'request') return <Steps flow={flow} />;
  // `null` is a loaded answer, too: the customer has never requested the early repayment.
  return asked.data === undefined ? (
    <ServicePage title={intro.title} back={intro.back} onBack={flow.back}>
      <ReadState read={asked}>{() => null}</ReadState>
    </ServicePage>
  ) : (
    <InfoPage
      title={intro.title}
      back={intro.back}
      drawing="savings"
      text={canAsk ? intro.text : intro.asked}
      button={{ text: intro.button, disabled: !canAsk, onPress: flow.begin }}
    >
      {/* Only adds the notice if the page may be outdated. */}
      <ReadState read={{ ...asked, data: true }}>{() => null}</ReadState>
    </InfoPage>
  );
}

const Steps = ({ flow }: { flow: EarlyRepaymentFlow }) => (
  <ZynStepFlow
    question={flow.t.cancelDrawer}
    leave={flow.toIntro}
    trackingPath={flow.trackingPath}
    steps={{
      funds: {
        ...flow.t.funds,
        disabled: !areFundsKnown(flow.funds),
        onNext: flow.reachRecap,
        body: <FundsStep flow={flow} />,
      },
      recap: { ...flow.t.recap, onNext: flow.confirm, body: <Recap flow={flow} /> },
    }}
  />
);

const FundsStep = ({ flow: { t, funds, chooseFunds } }: { flow: EarlyRepaymentFlow }) => (
  <View style={styles.step}>
    <SelectField
      label={t.funds.field}
      options={options}
      value={funds.source}
      onChange={(source) => chooseFunds({ source })}
    />
    {funds.source === 'Altro' && (
      <TypedField
        label={t.funds.reason}
        value={funds.reason}
        onChange={(reason) => chooseFunds({ reason })}
        findProblem={findReasonProblem}
      />
    )}
    <ZynText>{t.funds.text}</ZynText>
  </View>
);

const Recap = ({ flow: { t, funds } }: { flow: EarlyRepaymentFlow }) => (
  <View style={styles.step}>
    <Fact label={t.funds.field} value={funds.source === 'Altro' ? funds.reason : funds.source} />
    <ZynText>{t.recap.text}</ZynText>
  </View>
);

const styles = StyleSheet.create({ step: { gap: Space.large } });
