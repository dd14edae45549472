import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { ReadState } from '../../../Components/ReadState';
import { TextLink } from '../../../Components/TextLink';
import { useIsTight } from '../../../Components/useIsTight';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynList } from '../../../Components/ZynList';
import { ZynTags } from '../../../Components/ZynTags';
import { ZynText } from '../../../Components/ZynText';
import type { ExercisedOption } from '../../../Models/loans';
import { useTexts } from '../../../Services/content';
import { ApplicationStyles, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { optionResults } from './optionResults';
import { texts } from './texts';
import { useLoanFlexibleOptionsScreen } from './useLoanFlexibleOptionsScreen';

const nameOf = ({ tipoOpzione }: ExercisedOption) => (tipoOpzione === 'S' ? texts.skip : texts.change);

/** The bank's full description of the result. The index page shows the short texts of `optionResults`. */
const resultOf = ({ dataRispostaIBM, motivoOpzione }: ExercisedOption) =>
  dataRispostaIBM ? (motivoOpzione?.descrizione ?? '') : texts.pending;

const shortResultOf = ({ dataRispostaIBM, motivoOpzione }: ExercisedOption) =>
  dataRispostaIBM ? (optionResults[motivoOpzione?.codice ?? ''] ?? '') : texts.pending;

interface OptionsProps {
  options: ExercisedOption[];
  describeResult: (option: ExercisedOption) => string;
  onPress: (option: ExercisedOption) => void;
}

const Options = ({ options, describeResult, onPress }: OptionsProps) => (
  <View>
    {options.map((option, index) => (
      <ZynList
        key={index}
        title={nameOf(option)}
        date={option.dataRichiesta?.time}
        downTag={<ZynTags type={option.dataRispostaIBM ? undefined : 'progress'} text={describeResult(option)} />}
        onPressElement={() => onPress(option)}
      />
    ))}
  </View>
);

export function LoanFlexibleOptionsScreen({ dossierNumber }: ProductPageProps) {
  const { place, loan, back, showAll, showDetail, services } = useLoanFlexibleOptionsScreen(dossierNumber);
  const t = useTexts('LoanFlexibleOptions', texts);
  const isTight = useIsTight();

  if (place.page === 'detail') {
    const { option } = place;
    const { details } = texts;
    return (
      <ServicePage title={nameOf(option)} back={t.title} onBack={back}>
        <Fact label={details.inserted} value={printDate(option.dataRichiesta?.time)} />
        <Fact label={details.amount} value={option.rata == null ? '-' : formatEuros(option.rata)} />
        <Fact label={details.result} value={resultOf(option)} />
        {!!option.dataRispostaIBM && <Fact label={details.decided} value={printDate(option.dataRispostaIBM.time)} />}
      </ServicePage>
    );
  }
  if (place.page === 'viewAll') {
    return (
      <ServicePage title={t.allTitle} back={t.title} onBack={back}>
        <ZynText as="heading">{texts.exercised}</ZynText>
        <Options options={loan.data?.storicoOpzioni ?? []} describeResult={resultOf} onPress={showDetail} />
      </ServicePage>
    );
  }
  return (
    <ServicePage
      title={t.title}
      back={texts.back}
      onBack={back}
      bottom={
        services.length > 0 && (
          <View style={[styles.buttons, !isTight && styles.row]}>
            {services.map(({ title: text, onPress }) => (
              <View key={text} style={!isTight && styles.button}>
                <ZynButton buttonType="primary" text={text} onPress={onPress} />
              </View>
            ))}
          </View>
        )
      }
    >
      <ReadState read={loan} empty={texts.none}>
        {({ dettaglioOpzione, storicoOpzioni }) => (
          <>
            <Fact label={texts.changes} value={String(dettaglioOpzione?.numCambiRataFatti || '-')} />
            <Fact label={texts.skips} value={String(dettaglioOpzione?.numSaltiRataFatti || '-')} />
            <View style={ApplicationStyles.ends}>
              <ZynText as="heading">{texts.exercised}</ZynText>
              {!!storicoOpzioni?.length && <TextLink text={texts.all} onPress={showAll} />}
            </View>
            {storicoOpzioni?.length ? (
              <Options options={storicoOpzioni} describeResult={shortResultOf} onPress={showDetail} />
            ) : (
              <ZynText>{texts.none}</ZynText>
            )}
          </>
        )}
      </ReadState>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: Space.medium },
  row: { flexDirection: 'row' },
  button: { flex: 1 },
});
