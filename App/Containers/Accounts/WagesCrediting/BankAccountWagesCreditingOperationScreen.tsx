import { StyleSheet } from 'react-native';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import type { ProductPageProps } from '../../ProductServices/productPages';
import type { CreditingForm } from './creditingForm';
import { useBankAccountWagesCreditingOperatioScreen } from './useBankAccountWagesCreditingOperatioScreen';

const forms: CreditingForm[] = ['salary', 'pension'];

/** Opens the PDF form with which the customer has a salary or pension paid into the account. */
export function BankAccountWagesCreditingOperationScreen({ dossierNumber }: ProductPageProps) {
  const { t, isChoosing, form, ...flow } = useBankAccountWagesCreditingOperatioScreen(dossierNumber);

  if (!isChoosing) {
    const { button, ...intro } = t.intro;
    return (
      <InfoPage {...intro} drawing="savings" button={{ text: button, disabled: !flow.canBegin, onPress: flow.begin }} />
    );
  }
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={flow.toIntro}
      trackingPath={flow.trackingPath}
      steps={{
        choice: {
          ...t.choice,
          back: t.intro.title,
          disabled: !form,
          onNext: flow.passChoice,
          body: (
            <ZynRadioGroup
              label={t.choice.title}
              values={forms}
              selected={form}
              onChangeSelected={flow.choose}
              style={styles.choices}
            >
              {forms.map((one) => (
                <ZynCard key={one} goToButton title={t[one].name} />
              ))}
            </ZynRadioGroup>
          ),
        },
        download: {
          ...t.download,
          nextCTAIcon: 'icon-download',
          onNext: flow.download,
          body: <ZynText>{t[form ?? 'pension'].text}</ZynText>,
        },
      }}
    />
  );
}

const styles = StyleSheet.create({ choices: { gap: Space.medium } });
