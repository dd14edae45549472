import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynList } from '../../../Components/ZynList';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import type { StateVariant } from '../../../Components/ZynStateDot';
import { ZynTags } from '../../../Components/ZynTags';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import type { ComposizioneRata } from '../../../Models/loans';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { toPlainText } from '../../../Utils/contentText';
import { printDate } from '../../../Utils/dates';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { ServicePage } from '../../ProductServices/ServicePage';
import { texts } from './texts';
import { useInstalmentSkip } from './useInstalmentSkip';

const states: Record<string, { tag: 'ok' | 'ko' | 'progress'; dot: StateVariant }> = {
  Eseguita: { tag: 'ok', dot: 'active' },
  'In corso': { tag: 'progress', dot: 'temporary' },
};
/** Whatever else the bank says, it wasn't done. */
const refused = { tag: 'ko', dot: 'blocked' } as const;
const lookOf = (state: string | null | undefined) => states[state ?? ''] ?? refused;

/** Skips an instalment of a credit card, and shows those that were skipped before. */
export function InstalmentSkipScreen({ route }: ScreenProps<'CreditCardSkipRate'>) {
  const flow = useInstalmentSkip(route.params ?? {});
  const { place, skips, instalment, ordered, back } = flow;
  const components = useCms('CreditCardSkipRate', { html: true });
  const titleOf = (position: number, builtIn: string) => cmsText(components[position]?.title, builtIn);
  const title = titleOf(0, texts.title);
  const help = (
    <HowItWorks
      light
      text={cmsText(components[0]?.subtitle, texts.help)}
      title={title}
      explanation={toPlainText(cmsText(components[0]?.text, texts.helpText))}
      page={flow.trackingPath}
    />
  );

  if (place.page === 'done') {
    const { text, button } = texts.done;
    return (
      <ConfirmationPage title={titleOf(5, texts.done.title)} text={text} button={{ text: button, onPress: back }} />
    );
  }
  if (place.page === 'request') {
    return (
      <OldStepFlow
        items={[
          {
            ...texts.request,
            title: titleOf(3, texts.request.title),
            hasHeaderChildren: true,
            headerChildren: help,
            actionNext: flow.reachRecap,
            actionBack: flow.toIndex,
          },
          {
            ...texts.recap,
            title: titleOf(4, texts.recap.title),
            biometricsAuthentication: flow.signs,
            actionNext: flow.confirm,
            actionBack: flow.leaveRecap,
          },
        ]}
        context={{ cancelDrawer: texts.cancelDrawer }}
        rightElement
        cancel={flow.toIndex}
        trackingPath={flow.trackingPath}
      >
        <View style={styles.facts}>
          <ZynText>{`Ecco le rate che puoi saltare per la scadenza del ${dueDayOf(instalment)}`}</ZynText>
          <SkippedParts instalment={instalment} />
        </View>
        <View style={styles.facts}>
          <SkippedParts instalment={ordered} />
          {/* What is paid at the end of the month stays due. */}
          <ZynText>
            {`Se confermi, la tua prossima rata al ${dueDayOf(ordered)} sarà ${formatEuros(ordered?.composizioneRata?.ocf)}`}
          </ZynText>
        </View>
      </OldStepFlow>
    );
  }
  if (place.page === 'refused') {
    return (
      <ServicePage
        title={titleOf(3, texts.request.title)}
        back={texts.request.back}
        onBack={back}
        help={help}
        bottom={<ZynButton buttonType="primary" text={texts.request.back} onPress={back} />}
      >
        <ZynText as="heading">{texts.refused.title}</ZynText>
        <HTMLBlock source={cmsText(components[3]?.text, texts.refused.text)} />
      </ServicePage>
    );
  }
  if (place.page === 'details') {
    const { state, dateInsertion, installmentExpire, amountSkipped, dateNextSkip } = place.skip;
    const { details } = texts;
    return (
      <ServicePage title={titleOf(1, details.title)} back={title} onBack={back}>
        <View>
          <ZynText as="caption">{details.state}</ZynText>
          <ZynStateDot variant={lookOf(state).dot} text={state} />
        </View>
        <Fact label={details.inserted} value={printDate(dateInsertion)} />
        <Fact label={details.due} value={printDate(installmentExpire)} />
        {state === 'Eseguita' && (
          <>
            <Fact label={details.amount} value={formatEuros(amountSkipped)} />
            <Fact label={details.next} value={printDate(dateNextSkip)} />
          </>
        )}
      </ServicePage>
    );
  }
  return (
    <ServicePage
      title={title}
      back={texts.back}
      onBack={back}
      help={help}
      bottom={<ZynButton buttonType="primary" text={texts.begin} onPress={flow.begin} />}
    >
      <ZynText as="heading">{texts.list}</ZynText>
      <ReadState read={skips} empty={texts.none}>
        {(list) => (
          <View>
            {list.map((skip, index) => (
              <ZynList
                key={index}
                title={title}
                date={skip.dateInsertion}
                downTag={<ZynTags type={lookOf(skip.state).tag} text={skip.state ?? ''} />}
                onPressElement={() => flow.showDetails(skip)}
              />
            ))}
          </View>
        )}
      </ReadState>
    </ServicePage>
  );
}

const dueDayOf = (instalment: ComposizioneRata | undefined) => printDate(instalment?.scadenzaRiferimento?.time);

function SkippedParts({ instalment }: { instalment?: ComposizioneRata }) {
  const { revolving, promo } = instalment?.composizioneRata ?? {};
  return (
    <>
      <Fact label={texts.request.revolving} value={formatEuros(revolving)} />
      <Fact label={texts.request.promo} value={formatEuros(promo)} />
    </>
  );
}

const styles = StyleSheet.create({
  facts: { gap: Space.large },
});
