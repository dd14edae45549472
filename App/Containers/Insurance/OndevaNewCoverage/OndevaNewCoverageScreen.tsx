import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynCheckbox } from '../../../Components/ZynCheckbox';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { nameOfLevel } from '../PolicyChange/coverageItems';
import type { CoverageItem } from '../PolicyChange/coverageItems';
import { LevelChoice } from '../PolicyChange/LevelChoice';
import { NoPack } from '../PolicyChange/NoPack';
import { PackName } from '../PolicyChange/Packs';
import { PolicyChanged } from '../PolicyChange/PolicyChanged';
import { monthly, PackLevel, Recap } from '../PolicyChange/Recap';
import { texts as common } from '../PolicyChange/texts';
import { texts } from './texts';
import { useOndevaNewCoverageScreen } from './useOndevaNewCoverageScreen';

const { step1, step2, step3, step4, step5, step6 } = texts;

const leave = () => navigateBack();

/** Adds a pack to the customer's policy. */
export function OndevaNewCoverageScreen({ route }: ScreenProps<'OndevaNewCoverage'>) {
  const { coverage: code = '', dossierNumber } = route.params ?? {};
  const flow = useOndevaNewCoverageScreen(code, dossierNumber);
  if (flow.isDone) {
    const { confirmation: title, confirmationText: text } = flow.titles;
    return <PolicyChanged title={title} text={text} dossierNumber={flow.dossierNumber} />;
  }
  return flow.item ? <Steps flow={flow} item={flow.item} /> : <NoPack title={step1.title} />;
}

type Flow = ReturnType<typeof useOndevaNewCoverageScreen>;

function Steps({ flow, item }: { flow: Flow; item: CoverageItem }) {
  const { titles, level, trackingPath, hasToDeclare } = flow;
  const [first, second] = flow.questions;
  const howTo = {
    hasHeaderChildren: true,
    headerChildren: (
      <HowItWorks
        light
        text={titles.howTo}
        title={titles.steps[2]}
        explanation={titles.howToText}
        button={step3.howToModal.button}
        page={trackingPath}
      />
    ),
  };
  const items: StepFlowItem[] = [
    {
      back: step1.back,
      next: step1.next,
      actionNext: flow.toLevels,
      actionBack: leave,
      secondaryNext: step1.cancel,
      secondaryNextAction: leave,
    },
    { back: step2.back, next: step2.next, disableCTA: !level, actionNext: flow.askQuestions },
    {
      ...howTo,
      back: step3.back,
      next: step3.next,
      disableCTA: !flow.answers[first?.code ?? ''],
      actionNext: flow.judgeOthers,
      actionBack: flow.forgetAnswers,
    },
    {
      ...howTo,
      back: step4.back,
      next: step4.next,
      disableCTA: !flow.answers[second?.code ?? ''],
      actionNext: flow.judgeContents,
    },
    {
      back: step5.back,
      next: step5.next,
      disableCTA: !flow.hasDeclared,
      actionNext: flow.askPrice,
      skipStepNext: !hasToDeclare,
      skipStepBack: !hasToDeclare,
    },
    {
      back: hasToDeclare ? step6.back : step5.back,
      next: common.confirm.code,
      biometricsAuthentication: flow.signs,
      actionNext: flow.confirm,
    },
  ];
  const { coverageCode, coverageName, coverageDescriptions } = item;
  return (
    <>
      <OldStepFlow
        items={items.map((one, index) => ({ ...one, title: titles.steps[index] }))}
        context={texts}
        rightElement
        cancel={leave}
        trackingPath={trackingPath}
      >
        <View style={styles.step}>
          <PackName code={coverageCode} />
          <ZynText>{coverageDescriptions}</ZynText>
        </View>
        <LevelChoice item={item} selected={flow.chosen} onSelect={flow.choose} trackingPath={trackingPath} />
        <Question flow={flow} position={0} title={step3.titleSection} />
        <Question flow={flow} position={1} title={step4.titleSection} />
        <View style={styles.step}>
          <ZynText as="heading">{step5.titleSection}</ZynText>
          <ZynCheckbox text={coverageName} checked={flow.hasDeclared} onPress={flow.declare} />
          <ZynText>{flow.declaration}</ZynText>
        </View>
        <Recap
          premium={flow.premium}
          extra={flow.extra}
          title={step6.section1}
          others={flow.held}
          label={step6.text3}
          trackingPath={trackingPath}
        >
          <PackLevel
            code={coverageCode}
            label={step6.text3}
            level={level ? monthly(nameOfLevel(level), level.priceCost) : ''}
          />
        </Recap>
      </OldStepFlow>
      <Unsuitable flow={flow} />
    </>
  );
}

function Question({ flow, position, title }: { flow: Flow; position: number; title: string }) {
  const question = flow.questions[position];
  if (!question) return <View />;
  const { code, text, listAnswers } = question;
  return (
    <View style={styles.step}>
      <ZynText as="heading">{title}</ZynText>
      <ZynText>{text}</ZynText>
      <ZynRadioGroup
        label={title}
        values={listAnswers.map((answer) => answer.code ?? '')}
        selected={flow.answers[code]}
        onChangeSelected={(given) => flow.answer(code, given)}
        style={styles.answers}
      >
        {listAnswers.map((answer) => (
          <ZynCard key={answer.code} goToButton hasRightIcon={false} title={answer.description ?? ''} />
        ))}
      </ZynRadioGroup>
    </View>
  );
}

/** The answer speaks against the pack: the customer gives another one, or leaves. */
function Unsuitable({ flow }: { flow: Flow }) {
  const { titles, isUnsuitable, closeUnsuitable, trackingPath } = flow;
  const { button, cancel } = step3.koModal;
  return (
    <ZynDrawer
      visible={isUnsuitable}
      onClose={closeUnsuitable}
      textConfirmButton={button}
      onPressConfirmBtn={closeUnsuitable}
      childrenStyle={styles.drawer}
      trackingPath={trackingPath}
      trackingStepName={titles.ko}
    >
      <DrawerHeading title={titles.ko} link={cancel} onPress={leave} />
      <ZynText>{titles.koText}</ZynText>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  answers: { gap: Space.medium },
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
