import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { StepNotDone, ZynStepFlow } from '../../../Components/StepFlow';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import type { ProductPageProps } from '../../ProductServices/productPages';
import type { skipBar } from './skipBar';
import { texts } from './texts';
import { useLoanRateSkipScreen } from './useLoanRateSkipScreen';

const countOf = (number: number | null | undefined) => String(number ?? '-');

/** Skips an instalment of a personal loan: it moves behind the last one. */
export function LoanRateSkipScreen({ dossierNumber }: ProductPageProps) {
  const { t, isDone, loan, rules, bar, canSkip, ...flow } = useLoanRateSkipScreen(dossierNumber);

  if (isDone) {
    const { title, text, button } = t.done;
    return <ConfirmationPage isPending title={title} text={text} button={{ text: button, onPress: flow.leave }} />;
  }
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={flow.giveUp}
      trackingPath={flow.trackingPath}
      steps={{
        skip: {
          title: t.title,
          back: t.back,
          header: <HowItWorks light {...t.help} page={flow.trackingPath} />,
          next: canSkip ? t.confirm : undefined,
          onNext: flow.skip,
          // Back leads to the screen before, "Annulla" to the loan's options.
          onBack: () => {
            flow.back();
            throw new StepNotDone();
          },
          body: (
            <ReadState read={loan}>
              {({ dettaglioOpzione }) => (
                <View style={styles.page}>
                  <Fact label={t.allowed} value={countOf(rules.data?.numSaltiTotali)} />
                  <Fact label={t.skipped} value={countOf(dettaglioOpzione?.numSaltiRataFatti)} />
                  {bar && <Obstacle bar={bar} />}
                </View>
              )}
            </ReadState>
          ),
        },
      }}
    />
  );
}

const Obstacle = ({ bar }: { bar: NonNullable<ReturnType<typeof skipBar>> }) => (
  <View style={styles.bar}>
    <ZynIcon name="icon-zyner-opzioniflessibili" width={120} height={120} />
    <ZynText as="heading" style={styles.centred}>
      {texts[bar.kind].title}
    </ZynText>
    <ZynText style={styles.centred}>
      {bar.kind === 'tooSoon' ? texts.tooSoon.text + printDate(bar.from) : texts.tooOften.text}
    </ZynText>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: Space.medium },
  bar: { alignItems: 'center', gap: Space.large, paddingTop: Space.huge },
  centred: { textAlign: 'center' },
});
