import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { texts } from './texts';
import { useLoanRateSkipScreen } from './useLoanRateSkipScreen';

const countOf = (number: number | null | undefined) => String(number ?? '-');

/** Skips an instalment of a personal loan: it moves behind the last one. */
export function LoanRateSkipScreen({ dossierNumber }: ProductPageProps) {
  const { isDone, loan, rules, bar, canSkip, ...flow } = useLoanRateSkipScreen(dossierNumber);
  const [first, second] = useCms('LoanRateSkipComponent');
  const { done } = texts;

  if (isDone) {
    return (
      <ConfirmationPage
        isPending
        title={cmsText(second?.title, done.title)}
        text={cmsText(second?.subtitle, done.text)}
        button={{ text: done.button, onPress: flow.leave }}
      />
    );
  }
  return (
    <OldStepFlow
      items={[
        {
          title: cmsText(first?.title, texts.title),
          back: texts.back,
          hasHeaderChildren: true,
          headerChildren: (
            <HowItWorks
              light
              text={cmsText(first?.subtitle, texts.help)}
              title={cmsText(first?.title, texts.help)}
              explanation={cmsText(first?.text, texts.helpText)}
              page={flow.trackingPath}
            />
          ),
          next: canSkip ? texts.confirm : undefined,
          actionNext: flow.skip,
          actionBack: flow.back,
        },
      ]}
      context={texts}
      rightElement
      cancel={flow.giveUp}
      trackingPath={flow.trackingPath}
    >
      <ReadState read={loan}>
        {({ dettaglioOpzione }) => (
          <View style={styles.page}>
            <Fact label={texts.allowed} value={countOf(rules.data?.numSaltiTotali)} />
            <Fact label={texts.skipped} value={countOf(dettaglioOpzione?.numSaltiRataFatti)} />
            {bar && (
              <View style={styles.bar}>
                <ZynIcon name="icon-zyner-opzioniflessibili" width={120} height={120} />
                <ZynText as="heading" style={styles.centred}>
                  {texts[bar.kind].title}
                </ZynText>
                <ZynText style={styles.centred}>
                  {bar.kind === 'tooSoon' ? texts.tooSoon.text + printDate(bar.from) : texts.tooOften.text}
                </ZynText>
              </View>
            )}
          </View>
        )}
      </ReadState>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({
  page: { gap: Space.medium },
  bar: { alignItems: 'center', gap: Space.large, paddingTop: Space.huge },
  centred: { textAlign: 'center' },
});
