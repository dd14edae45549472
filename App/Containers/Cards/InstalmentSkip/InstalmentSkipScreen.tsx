import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynList } from '../../../Components/ZynList';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import type { StateVariant } from '../../../Components/ZynStateDot';
import { ZynTags } from '../../../Components/ZynTags';
import { ZynText } from '../../../Components/ZynText';
import type { ComposizioneRata } from '../../../Models/loans';
import { cmsText, useCms } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { ServicePage } from '../../ProductServices/ServicePage';
import type { Skip } from './skipService';
import { texts } from './texts';
import { useInstalmentSkip } from './useInstalmentSkip';

const states: Record<string, { tag: 'ok' | 'ko' | 'progress'; dot: StateVariant }> = {
  Eseguita: { tag: 'ok', dot: 'active' },
  'In corso': { tag: 'progress', dot: 'temporary' },
};
/** Colours for all other states of a skip, which mean that the bank didn't carry it out. */
const refused = { tag: 'ko', dot: 'blocked' } as const;
const lookOf = (state: string | null | undefined) => states[state ?? ''] ?? refused;

type Flow = ReturnType<typeof useInstalmentSkip>;

/** Lets the customer skip the next instalment of a credit card, and lists earlier skips. */
export function InstalmentSkipScreen({ route }: ScreenProps<'CreditCardSkipRate'>) {
  const flow = useInstalmentSkip(route.params ?? {});
  const { t, place, back } = flow;
  if (place.page === 'done') {
    const { title, text, button } = t.done;
    return <ConfirmationPage title={title} text={text} button={{ text: button, onPress: back }} />;
  }
  if (place.page === 'request') return <Steps flow={flow} />;
  if (place.page === 'refused') return <Refusal flow={flow} />;
  if (place.page === 'details') return <Details flow={flow} skip={place.skip} />;
  return <Skips flow={flow} />;
}

const Help = ({ flow: { t, trackingPath } }: { flow: Flow }) => (
  <HowItWorks light link={t.help} title={t.title} text={t.helpText} page={trackingPath} />
);

const Steps = ({ flow }: { flow: Flow }) => (
  <ZynStepFlow
    question={flow.t.cancelDrawer}
    leave={flow.toIndex}
    trackingPath={flow.trackingPath}
    steps={{
      request: {
        ...flow.t.request,
        header: <Help flow={flow} />,
        onNext: flow.reachRecap,
        body: (
          <View style={styles.facts}>
            <ZynText>{`Ecco le rate che puoi saltare per la scadenza del ${dueDayOf(flow.instalment)}`}</ZynText>
            <SkippedParts instalment={flow.instalment} />
          </View>
        ),
      },
      recap: {
        ...flow.t.recap,
        biometricsAuthentication: flow.signs,
        onNext: flow.confirm,
        onBack: flow.leaveRecap,
        body: <Recap ordered={flow.ordered} />,
      },
    }}
  />
);

const Recap = ({ ordered }: Pick<Flow, 'ordered'>) => (
  <View style={styles.facts}>
    <SkippedParts instalment={ordered} />
    {/* Purchases that are due at the end of the month can't be skipped. */}
    <ZynText>
      {`Se confermi, la tua prossima rata al ${dueDayOf(ordered)} sarà ${formatEuros(ordered?.composizioneRata?.ocf)}`}
    </ZynText>
  </View>
);

function Refusal({ flow }: { flow: Flow }) {
  const { request, refused } = flow.t;
  const components = useCms('CreditCardSkipRate', { html: true });
  return (
    <ServicePage
      title={request.title}
      back={request.back}
      onBack={flow.back}
      help={<Help flow={flow} />}
      bottom={<ZynButton buttonType="primary" text={request.back} onPress={flow.back} />}
    >
      <ZynText as="heading">{refused.title}</ZynText>
      <HTMLBlock source={cmsText(components[3]?.text, refused.text)} />
    </ServicePage>
  );
}

function Details({ flow: { t, back }, skip }: { flow: Flow; skip: Skip }) {
  const { details } = t;
  const { state, dateInsertion, installmentExpire, amountSkipped, dateNextSkip } = skip;
  return (
    <ServicePage title={details.title} back={t.title} onBack={back}>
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

const Skips = ({ flow }: { flow: Flow }) => (
  <ServicePage
    title={flow.t.title}
    back={flow.t.back}
    onBack={flow.back}
    help={<Help flow={flow} />}
    bottom={<ZynButton buttonType="primary" text={flow.t.begin} onPress={flow.begin} />}
  >
    <ZynText as="heading">{flow.t.list}</ZynText>
    <ReadState read={flow.skips} empty={flow.t.none}>
      {(list) => (
        <View>
          {list.map((skip, index) => (
            <ZynList
              key={index}
              title={flow.t.title}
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
