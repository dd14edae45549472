import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynCheckbox } from '../../../Components/ZynCheckbox';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { nameOfLevel } from '../PolicyChange/coverageItems';
import type { CoverageItem } from '../PolicyChange/coverageItems';
import { LevelChoice } from '../PolicyChange/LevelChoice';
import { NoPack } from '../PolicyChange/NoPack';
import { PackName } from '../PolicyChange/Packs';
import { PolicyChanged } from '../PolicyChange/PolicyChanged';
import { monthly, PackLevel, Recap } from '../PolicyChange/Recap';
import { texts } from './texts';
import { useOndevaNewCoverageScreen } from './useOndevaNewCoverageScreen';

const leave = () => navigateBack();

export function OndevaNewCoverageScreen({ route }: ScreenProps<'OndevaNewCoverage'>) {
  const { coverage: code = '', dossierNumber } = route.params ?? {};
  const flow = useOndevaNewCoverageScreen(code, dossierNumber);
  if (flow.isDone) {
    return <PolicyChanged {...flow.t.confirmation} dossierNumber={flow.dossierNumber} />;
  }
  return flow.item ? <Steps flow={flow} item={flow.item} /> : <NoPack title={texts.pack.title.builtIn} />;
}

type Flow = ReturnType<typeof useOndevaNewCoverageScreen>;

function Steps({ flow, item }: { flow: Flow; item: CoverageItem }) {
  const { t, level, trackingPath, hasToDeclare } = flow;
  const [first, second] = flow.questions;
  const howTo = <HowItWorks light {...t.howTo} title={t.otherInsurances.title} page={trackingPath} />;
  return (
    <>
      <ZynStepFlow
        question={t.cancelDrawer}
        leave={leave}
        trackingPath={trackingPath}
        steps={{
          pack: {
            ...t.pack,
            onNext: flow.toLevels,
            second: { text: t.pack.cancel, onPress: leave },
            body: (
              <View style={styles.step}>
                <PackName code={item.coverageCode} />
                <ZynText>{item.coverageDescriptions}</ZynText>
              </View>
            ),
          },
          level: {
            ...t.level,
            disabled: !level,
            onNext: flow.askQuestions,
            body: <LevelChoice item={item} selected={flow.chosen} onSelect={flow.choose} trackingPath={trackingPath} />,
          },
          otherInsurances: {
            ...t.otherInsurances,
            header: howTo,
            disabled: !flow.answers[first?.code ?? ''],
            onNext: flow.checkOtherInsurances,
            onBack: flow.forgetAnswers,
            body: <Question flow={flow} position={0} title={t.otherInsurances.heading} />,
          },
          packContents: {
            ...t.packContents,
            header: howTo,
            disabled: !flow.answers[second?.code ?? ''],
            onNext: flow.checkPackContents,
            body: <Question flow={flow} position={1} title={t.packContents.heading} />,
          },
          declaration: {
            ...t.declaration,
            when: hasToDeclare,
            disabled: !flow.hasDeclared,
            onNext: flow.askPrice,
            body: (
              <View style={styles.step}>
                <ZynText as="heading">{t.declaration.heading}</ZynText>
                <ZynCheckbox text={item.coverageName} checked={flow.hasDeclared} onPress={flow.declare} />
                <ZynText>{flow.declaration}</ZynText>
              </View>
            ),
          },
          recap: {
            ...t.recap,
            back: hasToDeclare ? t.recap.back : t.declaration.back,
            biometricsAuthentication: flow.signs,
            onNext: flow.confirm,
            body: <Summary flow={flow} item={item} />,
          },
        }}
      />
      <Unsuitable flow={flow} />
    </>
  );
}

const Summary = ({ flow, item }: { flow: Flow; item: CoverageItem }) => (
  <Recap
    premium={flow.premium}
    extra={flow.extra}
    title={texts.recap.added}
    others={flow.held}
    label={texts.recap.coverage}
    trackingPath={flow.trackingPath}
  >
    <PackLevel
      code={item.coverageCode}
      label={texts.recap.coverage}
      level={flow.level ? monthly(nameOfLevel(flow.level), flow.level.priceCost) : ''}
    />
  </Recap>
);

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

/** Opens when the customer's answer rules out the pack. The customer can change the answer or leave. */
function Unsuitable({ flow }: { flow: Flow }) {
  const { isUnsuitable, closeUnsuitable, trackingPath } = flow;
  const { title, text, button, cancel } = flow.t.unsuitable;
  return (
    <ZynDrawer
      visible={isUnsuitable}
      onClose={closeUnsuitable}
      textConfirmButton={button}
      onPressConfirmBtn={closeUnsuitable}
      childrenStyle={styles.drawer}
      trackingPath={trackingPath}
      trackingStepName={title}
    >
      <DrawerHeading title={title} link={cancel} onPress={leave} />
      <ZynText>{text}</ZynText>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  answers: { gap: Space.medium },
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
