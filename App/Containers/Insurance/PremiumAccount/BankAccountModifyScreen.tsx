import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { IbanField } from '../../../Components/Form/IbanField';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { OwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { texts } from './texts';
import { useBankAccountModifyScreen } from './useBankAccountModifyScreen';

const leave = () => navigateBack();

export function BankAccountModifyScreen({ route }: ScreenProps<'BankAccountModify'>) {
  const { numeroPratica } = route.params ?? {};
  const flow = useBankAccountModifyScreen(numeroPratica);
  if (!flow.end) return <Steps flow={flow} />;
  const { done, unknown, button } = flow.t.confirmation;
  const isDone = flow.end === 'done';
  return (
    <ConfirmationPage
      isPending={!isDone}
      title={isDone ? done : unknown}
      button={{
        text: button,
        onPress: () => navigateBackOnSpecificScreen('PolizzeLibereServicesSettings', { dossierNumber: numeroPratica }),
      }}
    />
  );
}

type Flow = ReturnType<typeof useBankAccountModifyScreen>;

function Steps({ flow }: { flow: Flow }) {
  const { t, choice, payingIban, current, page } = flow;
  const { howTo } = t.account;
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={leave}
      trackingPath={page}
      steps={{
        account: {
          ...t.account,
          header: <HowItWorks light {...howTo} title={t.account.title} page={page} />,
          disabled: !choice.iban || !current.data,
          onNext: flow.check,
          body: <Account flow={flow} />,
        },
        recap: {
          ...t.recap,
          back: texts.account.title.builtIn,
          biometricsAuthentication: flow.signs,
          onNext: flow.confirm,
          body: (
            <View style={styles.step}>
              <Fact label={t.account.current} value={payingIban} />
              <Fact label={t.recap.chosen} value={choice.iban} />
            </View>
          ),
        },
      }}
    />
  );
}

const Account = ({ flow: { t, choice, payingIban, current, problem } }: { flow: Flow }) => (
  <ReadState read={current} empty={t.noPolicy}>
    {() => (
      <View style={styles.step}>
        <Fact label={t.account.current} value={payingIban} />
        <OwnOrOtherAccount
          choice={choice}
          label={t.account.choose}
          otherCard={t.account.other}
          otherLink={t.account.otherLink}
        >
          <IbanField label={t.account.iban} value={choice.typed} onChange={choice.type} problem={problem} />
        </OwnOrOtherAccount>
      </View>
    )}
  </ReadState>
);

const styles = StyleSheet.create({ step: { gap: Space.huge } });
