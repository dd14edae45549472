import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { EmptyState } from '../../../Components/EmptyState';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { ScreenProps } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { InstalmentOffer } from '../../Payments/InstalmentOffer';
import { ChosenMovements, linesOf, MovementRow, Plan, Total, TransactionCheckbox } from './parts';
import { keyOf } from '../CreditLine/movements';
import { page, useTolvenaInstallmentsScreen } from './useTolvenaInstallmentsScreen';

type Screen = ReturnType<typeof useTolvenaInstallmentsScreen>;

/** Turns movements of a current account into an instalment plan: a single movement, or several together. */
export function TolvenaInstallmentsScreen({ route }: ScreenProps<'TolvenaInstallments'>) {
  const screen = useTolvenaInstallmentsScreen(route.params ?? {});
  const { t, stage, canAddOthers, openTolvena } = screen;
  if (stage === 'done') {
    return (
      <ConfirmationPage title={t.confirmation.title} button={{ text: t.confirmation.button, onPress: openTolvena }} />
    );
  }
  if (stage === 'intro') return <Intro {...screen} />;
  if (stage === 'multiple' && !canAddOthers) return <TooLittle {...screen} />;
  return <Process {...screen} />;
}

const Intro = ({ t, list, first, canAdd, canPaySingle, addOthers, paySingle, leave }: Screen) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={t.intro.title} backButtonText={t.intro.back} onPressBackButton={leave}>
      <HowItWorks light {...t.help} page={page} />
    </ZynHeader>
    <ZynContainer style={styles.intro}>
      <ReadState read={list} isEmpty={() => !first} empty={t.intro.gone}>
        {() =>
          first ? (
            <>
              <MovementRow movement={first} />
              {canAdd && (
                <ZynButton
                  buttonType={canPaySingle ? 'secondary' : 'primary'}
                  text={t.intro.addOthers}
                  onPress={addOthers}
                />
              )}
              {canPaySingle && <ZynButton buttonType="primary" text={t.intro.paySingle} onPress={paySingle} />}
              {!canAdd && !canPaySingle && <ZynText>{t.help.text}</ZynText>}
            </>
          ) : null
        }
      </ReadState>
    </ZynContainer>
  </ZynSafeAreaColored>
);

const TooLittle = ({ t, backToIntro, leave }: Screen) => (
  <ZynStepFlow
    leave={backToIntro}
    steps={{
      notice: {
        title: t.tooLittle.title,
        back: t.intro.title,
        next: t.tooLittle.next,
        onNext: leave,
        body: (
          <EmptyState text={t.tooLittle.text}>
            <ZynText style={styles.centred}>{t.tooLittle.rule}</ZynText>
          </EmptyState>
        ),
      },
    }}
  />
);

function Process(screen: Screen) {
  const { t, stage, movements, plan } = screen;
  const isMultiple = stage === 'multiple';
  const help = <HowItWorks light {...t.help} page={page} />;
  const isChoosing = isMultiple && movements.length === 0;
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={screen.leave}
      trackingPath={page}
      childrenCta={isChoosing && <Total {...screen} />}
      steps={{
        choice: isMultiple && {
          title: t.choice.title,
          back: t.intro.title,
          header: help,
          next: t.choice.next,
          disabled: !screen.isTotalReached,
          onNext: screen.askForChosen,
          onBack: screen.leaveFirstStep,
          body: <Choice {...screen} />,
        },
        plans: {
          title: t.plans.title,
          back: t.intro.title,
          header: help,
          next: t.plans.next,
          disabled: !plan,
          onNext: screen.reachRecap,
          onBack: isMultiple ? screen.backToChoice : screen.leaveFirstStep,
          body: <Plans {...screen} />,
        },
        recap: {
          title: t.recap.title,
          biometricsAuthentication: true,
          onNext: screen.confirm,
          body: <Recap {...screen} />,
        },
      }}
    />
  );
}

const Choice = ({ t, booked, ticked, tick }: Screen) => (
  <View>
    <ZynText as="heading">{t.choice.heading}</ZynText>
    {booked.map((movement) => (
      <TransactionCheckbox
        key={keyOf(movement)}
        movement={movement}
        checked={ticked.includes(keyOf(movement))}
        onPress={() => tick(movement)}
      />
    ))}
  </View>
);

const Plans = ({ t, movements, plans, chosenPlan, choosePlan }: Screen) => (
  <View style={styles.step}>
    <ChosenMovements movements={movements} label={t.plans.total} />
    <ZynText as="heading">{t.plans.heading}</ZynText>
    <InstalmentOffer
      label={t.plans.heading}
      plans={plans}
      linesOf={linesOf}
      selected={chosenPlan}
      onSelect={choosePlan}
    />
  </View>
);

const Recap = ({ t, movements, plan }: Screen) => (
  <View style={styles.step}>
    <ChosenMovements movements={movements} label={t.recap.movements} totalLabel={t.recap.total} />
    <ZynText as="heading">{t.recap.heading}</ZynText>
    {plan && <Plan plan={plan} />}
  </View>
);

const styles = StyleSheet.create({
  intro: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page },
  centred: { textAlign: 'center' },
  step: { gap: Space.large },
});
