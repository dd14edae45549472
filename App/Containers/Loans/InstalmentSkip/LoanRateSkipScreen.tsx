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
import type { skipObstacle } from './skipObstacle';
import { texts } from './texts';
import { useLoanRateSkipScreen } from './useLoanRateSkipScreen';

const countOf = (number: number | null | undefined) => String(number ?? '-');

/** Lets the customer skip an instalment, which is then added after the loan's last one. */
export function LoanRateSkipScreen({ dossierNumber }: ProductPageProps) {
  const { t, isDone, loan, rules, obstacle, canSkip, ...flow } = useLoanRateSkipScreen(dossierNumber);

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
          // Back returns to the previous screen, "Annulla" to the loan's options.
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
                  {obstacle && <Obstacle obstacle={obstacle} />}
                </View>
              )}
            </ReadState>
          ),
        },
      }}
    />
  );
}

const Obstacle = ({ obstacle }: { obstacle: NonNullable<ReturnType<typeof skipObstacle>> }) => (
  <View style={styles.obstacle}>
    <ZynIcon name="icon-zyner-opzioniflessibili" width={120} height={120} />
    <ZynText as="heading" style={styles.centred}>
      {texts[obstacle.kind].title}
    </ZynText>
    <ZynText style={styles.centred}>
      {obstacle.kind === 'tooSoon' ? texts.tooSoon.text + printDate(obstacle.from) : texts.tooOften.text}
    </ZynText>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: Space.medium },
  obstacle: { alignItems: 'center', gap: Space.large, paddingTop: Space.huge },
  centred: { textAlign: 'center' },
});
