import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { ApplicationStyles, Space } from '../../../Theme';
import { nameOfLevel } from '../PolicyChange/coverageItems';
import { LevelChoice } from '../PolicyChange/LevelChoice';
import { NoPack } from '../PolicyChange/NoPack';
import { PackDrawer } from '../PolicyChange/Packs';
import { PolicyChanged } from '../PolicyChange/PolicyChanged';
import { monthly, PackLevel, Recap } from '../PolicyChange/Recap';
import { texts as common } from '../PolicyChange/texts';
import { texts } from './texts';
import { useOndevaInfoCoverageScreen } from './useOndevaInfoCoverageScreen';

const { index, step1, step2 } = texts;

/** A pack of the customer's policy: what it covers, another level, or its end. */
export function OndevaIndoCoverageScreen({ route }: ScreenProps<'OndevaInfoCoverage'>) {
  const { coverage: code = '', dossierNumber } = route.params ?? {};
  const flow = useOndevaInfoCoverageScreen(code, dossierNumber);
  const { held, titles } = flow;
  if (flow.page === 'confirmation') {
    const { confirmation: title, confirmationText: text } = titles;
    return <PolicyChanged title={title} text={text} dossierNumber={flow.dossierNumber} />;
  }
  if (!held) return <NoPack title={index.title} />;
  if (flow.page === 'modify') return <LevelChange flow={flow} />;
  return flow.page === 'delete' ? <Removal flow={flow} /> : <Information flow={flow} code={code} />;
}

type Flow = ReturnType<typeof useOndevaInfoCoverageScreen>;

const levelOf = ({ held }: Flow) => (held ? monthly(held.price, held.priceCost) : '');

function Information({ flow, code }: { flow: Flow; code: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <ZynSafeAreaColored>
      <ZynHeader bigTitle={flow.titles.index} backButtonText={index.back} onPressBackButton={() => navigateBack()} />
      <ZynContainer
        style={styles.page}
        bottomElement={
          <View style={styles.buttons}>
            <ZynButton buttonType="secondary" text={index.delete} onPress={() => flow.begin('delete')} />
            {/* What is unpaid can only be given up. */}
            {!flow.isSuspended && (
              <ZynButton buttonType="primary" text={index.next} onPress={() => flow.begin('modify')} />
            )}
          </View>
        }
      >
        <PackLevel code={code} label={index.coverage} level={levelOf(flow)} />
        <TextLink text={index.link} onPress={() => setIsOpen(true)} />
      </ZynContainer>
      <PackDrawer code={code} visible={isOpen} onClose={() => setIsOpen(false)} trackingPath={flow.trackingPath} />
    </ZynSafeAreaColored>
  );
}

function LevelChange({ flow }: { flow: Flow }) {
  const { item, level, titles, trackingPath } = flow;
  return (
    <OldStepFlow
      context={texts}
      rightElement
      cancel={() => navigateBack()}
      items={[
        {
          title: titles.step1,
          back: step1.back,
          next: step1.next,
          disableCTA: !flow.canGoOn,
          actionNext: flow.askPrice,
          actionBack: flow.goBackToPack,
        },
        {
          title: titles.recap,
          back: step2.back,
          next: common.confirm.code,
          biometricsAuthentication: flow.signs,
          actionNext: flow.confirm,
        },
      ]}
    >
      <ReadState read={flow.offer} empty={step1.noLevels} isEmpty={() => item.coveragePricesOptions.length === 0}>
        {() => (
          <LevelChoice
            item={item}
            selected={flow.selected}
            onSelect={flow.choose}
            currentPrice={flow.held?.priceCost}
            trackingPath={trackingPath}
          />
        )}
      </ReadState>
      <Recap
        premium={flow.premium}
        extra={flow.extra}
        title={step2.section1}
        others={flow.others}
        label={step2.text4}
        trackingPath={trackingPath}
      >
        <PackLevel
          code={item.coverageCode}
          label={step2.text4}
          level={level ? monthly(nameOfLevel(level), level.priceCost) : ''}
        />
      </Recap>
    </OldStepFlow>
  );
}

function Removal({ flow }: { flow: Flow }) {
  return (
    <OldStepFlow
      items={[
        {
          title: flow.titles.recap,
          back: step1.back,
          next: common.confirm.code,
          biometricsAuthentication: flow.signs,
          actionNext: flow.confirm,
          actionBack: flow.goBackToPack,
        },
      ]}
    >
      <Recap
        premium={flow.premium}
        title={step2.section3}
        others={flow.others}
        label={step2.text3}
        trackingPath={flow.trackingPath}
      >
        <PackLevel code={flow.item.coverageCode} label={step2.text3} level={levelOf(flow)} />
      </Recap>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page, paddingTop: Space.huge },
  buttons: { gap: Space.medium },
});
