import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { EmptyState } from '../../../Components/EmptyState';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { ScreenProps } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { InstalmentOffer } from '../../Payments/InstalmentOffer';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { ChosenMovements, linesOf, MovementRow, Plan, Total, TransactionCheckbox } from './parts';
import { texts } from './texts';
import { keyOf, page, useTolvenaInstallmentsScreen } from './useTolvenaInstallmentsScreen';

const { intro, step0, step1, step2, notMultipleInstallmentAvailable: notAvailable, confirmation } = texts;

type Screen = ReturnType<typeof useTolvenaInstallmentsScreen>;

/** Has movements of a current account paid back month by month: one alone, or several together. */
export function TolvenaInstallmentsScreen({ route }: ScreenProps<'TolvenaInstallments'>) {
  const screen = useTolvenaInstallmentsScreen(route.params ?? {});
  const { stage, titles, canAddOthers, openTolvena } = screen;
  if (stage === 'done') {
    return (
      <ConfirmationPage title={titles.confirmation} button={{ text: confirmation.button, onPress: openTolvena }} />
    );
  }
  if (stage === 'intro') return <Intro {...screen} />;
  if (stage === 'multiple' && !canAddOthers) return <NotAvailable {...screen} />;
  return <Process {...screen} />;
}

const Intro = ({ titles, list, first, canAdd, canPaySingle, addOthers, paySingle, leave }: Screen) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={titles.intro} backButtonText={intro.backButton} onPressBackButton={leave}>
      <HowItWorks light {...titles.info} />
    </ZynHeader>
    <ZynContainer style={styles.intro}>
      <ReadState read={list} isEmpty={() => !first} empty={intro.gone}>
        {() =>
          first ? (
            <>
              <MovementRow movement={first} />
              {canAdd && (
                <ZynButton
                  buttonType={canPaySingle ? 'secondary' : 'primary'}
                  text={intro.action1}
                  onPress={addOthers}
                />
              )}
              {canPaySingle && <ZynButton buttonType="primary" text={intro.action2} onPress={paySingle} />}
              {!canAdd && !canPaySingle && <ZynText>{titles.info.explanation}</ZynText>}
            </>
          ) : null
        }
      </ReadState>
    </ZynContainer>
  </ZynSafeAreaColored>
);

const NotAvailable = ({ titles, backToIntro, leave }: Screen) => (
  <OldStepFlow
    context={texts}
    items={[
      {
        title: titles.notAvailable,
        back: titles.backToIntro,
        next: notAvailable.next,
        actionNext: leave,
        actionBack: backToIntro,
      },
    ]}
  >
    <EmptyState text={notAvailable.text1}>
      <ZynText style={styles.centred}>{notAvailable.text2}</ZynText>
    </EmptyState>
  </OldStepFlow>
);

function Process(screen: Screen) {
  const { stage, titles, movements, plans, plan, ticked } = screen;
  const isMultiple = stage === 'multiple';
  const help = { hasHeaderChildren: true, headerChildren: <HowItWorks light {...titles.info} /> };
  const choice: StepFlowItem = {
    ...help,
    title: titles.choice,
    back: titles.backToIntro,
    next: step0.next,
    disableCTA: !screen.isTotalReached,
    actionNext: screen.askForChosen,
    actionBack: screen.backToIntro,
  };
  const items: StepFlowItem[] = [
    ...(isMultiple ? [choice] : []),
    {
      ...help,
      title: titles.plans,
      back: titles.backToIntro,
      next: step1.next,
      disableCTA: !plan,
      actionNext: screen.reachRecap,
      actionBack: isMultiple ? screen.backToChoice : screen.backToIntro,
    },
    {
      title: titles.recap,
      back: titles.backToPlans,
      next: step2.next,
      biometricsAuthentication: true,
      actionNext: screen.confirm,
    },
  ];
  const isChoosing = isMultiple && movements.length === 0;
  return (
    <OldStepFlow
      items={items}
      context={texts}
      rightElement
      cancel={screen.leave}
      trackingPath={page}
      childrenCta={isChoosing && <Total {...screen} />}
    >
      {isMultiple ? (
        <View>
          <ZynText as="heading">{step0.heading}</ZynText>
          {screen.booked.map((movement) => (
            <TransactionCheckbox
              key={keyOf(movement)}
              movement={movement}
              checked={ticked.includes(keyOf(movement))}
              onPress={() => screen.tick(movement)}
            />
          ))}
        </View>
      ) : null}
      <View style={styles.step}>
        <ChosenMovements movements={movements} label={step1.total} />
        <ZynText as="heading">{step1.heading}</ZynText>
        <InstalmentOffer
          label={step1.heading}
          plans={plans}
          linesOf={linesOf}
          selected={screen.chosenPlan}
          onSelect={screen.choosePlan}
        />
      </View>
      <View style={styles.step}>
        <ChosenMovements movements={movements} label={step2.movements} totalLabel={step2.total} />
        <ZynText as="heading">{step2.heading}</ZynText>
        {plan && <Plan plan={plan} />}
      </View>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({
  intro: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page },
  centred: { textAlign: 'center' },
  step: { gap: Space.large },
});
