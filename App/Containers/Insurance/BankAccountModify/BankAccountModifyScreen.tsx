import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { IbanField } from '../../../Components/Form/IbanField';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { OwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { texts } from './texts';
import { useBankAccountModifyScreen } from './useBankAccountModifyScreen';

const { step1, step2, confirmation } = texts;

/** Lets the customer have the policy's premium taken from another account. */
export function BankAccountModifyScreen({ route }: ScreenProps<'BankAccountModify'>) {
  const { numeroPratica } = route.params ?? {};
  const flow = useBankAccountModifyScreen(numeroPratica);
  const { titles, choice, payingIban, current, end, page } = flow;
  if (end) {
    const isDone = end === 'done';
    return (
      <ConfirmationPage
        isPending={!isDone}
        title={isDone ? titles.done : confirmation.text2}
        button={{
          text: confirmation.button,
          onPress: () =>
            navigateBackOnSpecificScreen('PolizzeLibereServicesSettings', { dossierNumber: numeroPratica }),
        }}
      />
    );
  }
  return (
    <OldStepFlow
      context={texts}
      rightElement
      cancel={() => navigateBack()}
      trackingPath={page}
      items={[
        {
          title: titles.choice,
          back: step1.back,
          next: step1.next,
          disableCTA: !choice.iban || !current.data,
          actionNext: flow.check,
          actionBack: () => navigateBack(),
          hasHeaderChildren: true,
          headerChildren: (
            <HowItWorks
              light
              text={titles.howTo}
              title={titles.choice}
              explanation={titles.howToText}
              button={step1.howToModal.button}
              page={page}
            />
          ),
        },
        {
          title: titles.recap,
          back: step1.title,
          next: step2.next2,
          biometricsAuthentication: flow.signs,
          actionNext: flow.confirm,
        },
      ]}
    >
      <ReadState read={current} empty={texts.noPolicy}>
        {() => (
          <View style={styles.step}>
            <Fact label={step1.section} value={payingIban} />
            <OwnOrOtherAccount choice={choice} label={step1.choose} otherCard={step1.other} otherLink={step1.otherLink}>
              <IbanField label={step1.iban} value={choice.typed} onChange={choice.type} problem={flow.problem} />
            </OwnOrOtherAccount>
          </View>
        )}
      </ReadState>
      <View style={styles.step}>
        <Fact label={step1.section} value={payingIban} />
        <Fact label={step2.section2} value={choice.iban} />
      </View>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.huge } });
