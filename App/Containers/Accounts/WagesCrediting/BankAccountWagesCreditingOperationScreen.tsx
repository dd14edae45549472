import { StyleSheet } from 'react-native';
import { InfoPage } from '../../../Components/InfoPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, getCustomParam, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import type { ProductPageProps } from '../../ProductServices/productPages';
import type { CreditingForm } from './creditingForm';
import { texts } from './texts';
import { useBankAccountWagesCreditingOperatioScreen } from './useBankAccountWagesCreditingOperatioScreen';

const forms: CreditingForm[] = ['salary', 'pension'];

/** Gives the customer the form with which a salary or a pension is paid into the account. */
export function BankAccountWagesCreditingOperationScreen({ dossierNumber }: ProductPageProps) {
  const components = useCms('WagesCreditingOperationComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { isChoosing, form, ...flow } = useBankAccountWagesCreditingOperatioScreen(
    dossierNumber,
    titleOf(3, texts.done),
  );

  if (!isChoosing) {
    return (
      <InfoPage
        title={titleOf(0, texts.intro.title)}
        back={texts.intro.back}
        drawing="savings"
        text={cmsText(getCustomParam(components[0], 'note'), texts.intro.text)}
        button={{ text: texts.intro.button, disabled: !flow.canBegin, onPress: flow.begin }}
      />
    );
  }
  const note = getCustomParam(components[2], form === 'salary' ? 'note2' : 'note1');
  return (
    <OldStepFlow
      items={[
        {
          ...texts.choice,
          title: titleOf(1, texts.choice.title),
          back: titleOf(0, texts.choice.back),
          disableCTA: !form,
          actionNext: flow.passChoice,
          actionBack: flow.toIntro,
        },
        {
          ...texts.download,
          title: titleOf(2, texts.download.title),
          back: titleOf(1, texts.download.back),
          nextCTAIcon: 'icon-download',
          actionNext: flow.download,
        },
      ]}
      context={texts}
      rightElement
      cancel={flow.toIntro}
      trackingPath={flow.trackingPath}
    >
      <ZynRadioGroup
        label={texts.choice.title}
        values={forms}
        selected={form}
        onChangeSelected={flow.choose}
        style={styles.choices}
      >
        {forms.map((one) => (
          <ZynCard key={one} goToButton title={texts[one].name} />
        ))}
      </ZynRadioGroup>
      <ZynText>{cmsText(note, texts[form ?? 'pension'].text)}</ZynText>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({ choices: { gap: Space.medium } });
