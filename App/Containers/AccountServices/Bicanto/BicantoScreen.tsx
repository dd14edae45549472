import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { ScreenProps } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ApplicationStyles, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { getBankAccountAssociatedToDebitCard } from '../../../Utils/productLookup';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { PaymentRows } from '../../Payments/PaymentRows';
import { Fact } from '../../ProductServices/Fact';
import type { SavingDetail } from './BicantoService';
import { RoundingExamples } from './RoundingExamples';
import { ServicePage } from './ServicePage';
import { texts } from './texts';
import { thresholds, useBicantoScreen } from './useBicantoScreen';
import type { Bicanto, BicantoProps } from './useBicantoScreen';

/** Rounds up what is paid with a debit card, and saves the difference. */
function BicantoPages(props: BicantoProps) {
  const bicanto = useBicantoScreen(props);
  switch (bicanto.stage) {
    case 'intro':
      return <ServicePage {...bicanto} />;
    case 'modifica':
      return <ThresholdFlow {...bicanto} />;
    case 'complete':
      return <Complete {...bicanto} />;
    case 'list':
      return <SavingsList {...bicanto} />;
    default:
      return <SavingPage {...bicanto} />;
  }
}

export function DebitCardBicantoScreen({ route }: ScreenProps<'DebitCardBicanto'>) {
  const numeroPratica = route.params?.numeroPratica ?? '';
  const product = useSelector(userSelectors.getDebitCardLightSingle(numeroPratica));
  const accounts = useSelector(userSelectors.getBankAccountLight);
  const bankAccount = getBankAccountAssociatedToDebitCard(product?.iban, accounts);
  return <BicantoPages type="card" bankAccount={bankAccount} numeroPratica={numeroPratica} />;
}

export const DepositAccountBicantoScreen = ({ route }: ScreenProps<'DepositAccountBicanto'>) => (
  <BicantoPages numeroPratica={route.params?.numeroPratica ?? ''} />
);

const { modifica, savings, saving: words, complete } = texts;

function ThresholdFlow({ titles, pair, isActive, page, threshold, simulated, ...bicanto }: Bicanto) {
  const { step1, step2 } = modifica;
  const products = (
    <>
      <Fact label={step1.numeroCarta} value={pair?.product.debitCard?.[0]?.maskedPan} />
      <Fact label={step1.iban} value={pair?.deposit.iban} />
    </>
  );
  return (
    <OldStepFlow
      context={texts}
      rightElement
      cancel={bicanto.toIntro}
      trackingPath={page}
      items={[
        {
          title: titles.threshold,
          back: titles.service,
          next: step1.next,
          disableCTA: !threshold,
          actionNext: bicanto.toRecap,
          actionBack: bicanto.toIntro,
        },
        {
          title: titles.recap,
          back: titles.threshold,
          next: step2.next,
          biometricsAuthentication: true,
          actionNext: bicanto.confirm,
        },
      ]}
    >
      <View style={styles.step}>
        {products}
        <ZynText as="heading">{step1.soglia}</ZynText>
        <ZynRadioGroup
          label={step1.soglia}
          values={thresholds}
          selected={threshold}
          onChangeSelected={bicanto.setThreshold}
          style={styles.choices}
        >
          {thresholds.map((one) => (
            <ZynCard
              key={one}
              goToButton
              title={`${one}€`}
              subTitle2={isActive ? undefined : step1.simulated(one, simulated[one])}
            />
          ))}
        </ZynRadioGroup>
        <RoundingExamples threshold={threshold ?? '5'} page={page} />
      </View>
      <View style={styles.step}>
        {products}
        <Fact label={texts.examples.threshold} value={`${threshold} €`} />
      </View>
    </OldStepFlow>
  );
}

const Complete = ({ outcome, titles, isCard, openSettings, openProducts }: Bicanto) => (
  <ConfirmationPage
    title={titles[outcome]}
    secondaryButton={{ text: complete.settings, onPress: openSettings }}
    button={{ text: isCard ? complete.cards : complete.deposit, onPress: openProducts }}
  />
);

const SavingsList = ({ titles, savings: read, pair, goBack, openSaving }: Bicanto) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={titles.savings} backButtonText={modifica.step1.back} onPressBackButton={goBack} />
    <ZynContainer scrollDisabled style={styles.list}>
      <PaymentRows
        tab={{
          label: titles.savings,
          title: savings.latest,
          type: 'BICANTO',
          read,
          hasFilter: true,
          onOpen: openSaving,
          empty: savings.none,
          dossierNumber: pair?.deposit.dossierNumber_enc,
        }}
      />
    </ZynContainer>
  </ZynSafeAreaColored>
);

function rowsOf({ insertionDate, smartSavingThreshold, importTransaction, importSmartSaving }: SavingDetail) {
  const [paid, saved] = [importTransaction ?? 0, importSmartSaving ?? 0];
  const rows: [string, string][] = [
    [words.date, printDate(insertionDate)],
    [words.threshold, `${smartSavingThreshold ?? '-'} €`],
    [words.paidOn, printDate(insertionDate)],
    [words.paid, formatEuros(paid)],
    [words.saved, formatEuros(saved)],
    [words.total, formatEuros(paid + saved)],
  ];
  return rows;
}

const SavingPage = ({ titles, saving, detail, goBack }: Bicanto) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={saving?.merchant ?? ''} backButtonText={titles.savings} onPressBackButton={goBack} />
    <ZynContainer style={styles.page}>
      <ReadState read={detail}>{(found) => <PaymentRecap sections={[{ rows: rowsOf(found) }]} />}</ReadState>
    </ZynContainer>
  </ZynSafeAreaColored>
);

const styles = StyleSheet.create({
  step: { gap: Space.large },
  choices: { gap: Space.large },
  list: { paddingTop: Space.small },
  page: { ...ApplicationStyles.column, padding: Space.page },
});
