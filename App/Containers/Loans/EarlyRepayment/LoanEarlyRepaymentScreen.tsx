import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { SelectField } from '../../../Components/Form/SelectField';
import { InfoPage } from '../../../Components/InfoPage';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { TypedField } from '../../Payments/TypedField';
import { Fact } from '../../ProductServices/Fact';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { areFundsKnown, findReasonProblem, sources } from './funds';
import type { Source } from './funds';
import { texts } from './texts';
import { useLoanEarlyRepaymentScreen } from './useLoanEarlyRepaymentScreen';

const options = (Object.keys(sources) as Source[]).map((value) => ({ value, label: value }));

/** Asks the bank what it costs to pay a personal loan back at once. */
export function LoanEarlyRepaymentScreen({ dossierNumber }: ProductPageProps) {
  const [intro, blocked, first, second, end] = useCms('LoanCloseComponent');
  const titles = {
    intro: cmsText(intro?.title, texts.intro.title),
    funds: cmsText(first?.title, texts.funds.title),
    done: cmsText(end?.title, texts.done.title),
  };
  const { page, funds, chooseFunds, asked, canAsk, ...flow } = useLoanEarlyRepaymentScreen(dossierNumber, titles);

  if (page === 'done') {
    return (
      <ConfirmationPage
        isPending
        title={titles.done}
        text={cmsText(end?.subtitle, texts.done.text)}
        button={{ text: texts.done.button, onPress: flow.leave }}
      />
    );
  }
  if (page === 'intro') {
    // That the customer has never asked is an answer as well.
    return asked.data === undefined ? (
      <ServicePage title={titles.intro} back={texts.intro.back} onBack={flow.back}>
        <ReadState read={asked}>{() => null}</ReadState>
      </ServicePage>
    ) : (
      <InfoPage
        title={titles.intro}
        back={texts.intro.back}
        drawing="savings"
        text={canAsk ? cmsText(intro?.text, texts.intro.text) : cmsText(blocked?.text, texts.intro.asked)}
        button={{ text: texts.intro.button, disabled: !canAsk, onPress: flow.begin }}
      />
    );
  }
  return (
    <OldStepFlow
      items={[
        {
          ...texts.funds,
          title: titles.funds,
          disableCTA: !areFundsKnown(funds),
          actionNext: flow.reachRecap,
          actionBack: flow.toIntro,
        },
        { ...texts.recap, title: cmsText(second?.title, texts.recap.title), actionNext: flow.confirm },
      ]}
      context={texts}
      rightElement
      cancel={flow.toIntro}
      trackingPath={flow.trackingPath}
    >
      <View style={styles.step}>
        <SelectField
          label={texts.funds.field}
          options={options}
          value={funds.source}
          onChange={(source) => chooseFunds({ source })}
        />
        {funds.source === 'Altro' && (
          <TypedField
            label={texts.funds.reason}
            value={funds.reason}
            onChange={(reason) => chooseFunds({ reason })}
            findProblem={findReasonProblem}
          />
        )}
        <ZynText>{cmsText(first?.text, texts.funds.text)}</ZynText>
      </View>
      <View style={styles.step}>
        <Fact label={texts.funds.field} value={funds.source === 'Altro' ? funds.reason : funds.source} />
        <ZynText>{cmsText(second?.text, texts.recap.text)}</ZynText>
      </View>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.large } });
