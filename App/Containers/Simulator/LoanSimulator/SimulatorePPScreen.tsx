import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { IconName } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { AmountStep } from './AmountStep';
import { AmountDrawer, EmailDrawer, InsuranceDrawer } from './drawers';
import { isGreen, rate } from './rules';
import { useSimulatorePPScreen } from './useSimulatorePPScreen';
import type { Simulator } from './useSimulatorePPScreen';

export function SimulatorePPScreen() {
  const simulator = useSimulatorePPScreen();
  const { t, category, material, leave } = simulator;
  if (simulator.isSent) {
    return <ConfirmationPage title={t.confirmation.title} button={{ text: t.confirmation.button, onPress: leave }} />;
  }
  return (
    <>
      <ZynStepFlow
        at={simulator.at}
        question={t.cancelDrawer}
        leave={leave}
        trackingPath="simulatorePp"
        shadowedButton
        steps={{
          category: {
            ...t.category,
            next: t.next,
            disabled: category === undefined,
            onNext: simulator.toPurposes,
            body: <Categories {...simulator} />,
          },
          purpose: {
            ...t.purpose,
            title: category,
            // A category's only purpose is chosen together with the category, so this step is skipped.
            when: simulator.purposes.length !== 1 || !material,
            next: t.next,
            disabled: !material,
            onNext: simulator.toAmount,
            body: <Purposes {...simulator} />,
          },
          amount: {
            ...t.amount,
            back: category,
            next: t.next,
            disabled: !simulator.isReady,
            onNext: simulator.toInsurance,
            body: <AmountStep {...simulator} />,
          },
          insurance: {
            ...t.insurance,
            disabled: !simulator.insuredPlan,
            onNext: simulator.toSummary(true),
            second: { text: t.insurance.without, onPress: simulator.toSummary(false) },
            onBack: simulator.backToAmount,
            body: <Insurance {...simulator} />,
          },
          summary: { ...t.summary, onNext: simulator.openLoanRequest, body: <Summary {...simulator} /> },
        }}
      />
      <AmountDrawer {...simulator} />
      <InsuranceDrawer {...simulator} />
      <EmailDrawer {...simulator} />
    </>
  );
}

const icons: Record<string, IconName> = {
  'altri veicoli': 'icon-zyner-altriveicoli',
  auto: 'icon-zyner-auto',
  casa: 'icon-zyner-casaprestito',
  'casa e lavori': 'icon-zyner-casaprestito',
  immobiliare: 'icon-zyner-casaprestito',
  'rata unica': 'icon-zyner-altroprestito',
  'persona e famiglia': 'icon-zyner-persona-e-famiglia',
  altro: 'icon-zyner-altroprestito',
  'prestito green': 'icon-zyner-altroprestito',
  'rata green': 'icon-zyner-altroprestito',
  consolidamento: 'icon-zyner-consolidamento',
};

const Disc = ({ icon }: { icon: IconName }) => (
  <View style={styles.disc}>
    <ZynIcon name={icon} />
  </View>
);

const Categories = ({ t, rules, categories, category, chooseCategory }: Simulator) => (
  <View style={styles.step}>
    <ZynText as="heading">{t.category.heading}</ZynText>
    <ReadState read={rules}>
      {() => (
        <ZynRadioGroup
          label={t.category.heading}
          values={categories}
          selected={category}
          onChangeSelected={chooseCategory}
          style={styles.cards}
        >
          {categories.map((name) => {
            const icon = icons[name.toLowerCase()];
            return <ZynCard key={name} goToButton title={name} leftImage={icon && <Disc icon={icon} />} />;
          })}
        </ZynRadioGroup>
      )}
    </ReadState>
  </View>
);

const greenChip = { subCard: 'Prestito agevolato Green', subCardIcon: 'icon-bio-light' } as const;

const Purposes = ({ t, purposes, material, choosePurpose }: Simulator) => (
  <View style={styles.step}>
    <ZynText as="heading">{t.purpose.heading}</ZynText>
    <ZynRadioGroup
      label={t.purpose.heading}
      values={purposes.map(({ id }) => id)}
      selected={material?.id}
      onChangeSelected={choosePurpose}
      style={styles.cards}
    >
      {purposes.map((purpose) => (
        <ZynCard key={purpose.id} goToButton title={purpose.description ?? ''} {...(isGreen(purpose) && greenChip)} />
      ))}
    </ZynRadioGroup>
  </View>
);

const covers: [IconName, string][] = [
  ['icon-zyner-invaliditaperm', 'Invalidità permanente'],
  ['icon-zyner-perditaimpiego', "Perdita dell'impiego"],
  ['icon-zyner-invaliditatemp', 'Invalidità temporanea totale'],
  ['icon-zyner-decesso', 'Decesso'],
];

function Insurance({ t, insuredPlan, premium, withInsurance, quote, open, components }: Simulator) {
  return (
    <View style={styles.step}>
      <ReadState
        read={withInsurance}
        isEmpty={() => false}
        failureText="Non siamo riusciti a calcolare l'assicurazione."
      >
        {() => (
          <ZynText>
            {'Con '}
            <ZynText as="label">{`${formatEuros(premium)} in più al mese l'assicurazione facoltativa`}</ZynText>
            {' ti protegge in casi di:'}
          </ZynText>
        )}
      </ReadState>
      {covers.map(([icon, text]) => (
        <View key={icon} style={styles.row}>
          <Disc icon={icon} />
          <ZynText as="label">{text}</ZynText>
        </View>
      ))}
      {insuredPlan && (
        <ZynText as="caption">
          {`${formatEuros(insuredPlan.rata - premium)} di rimborso prestito e ${formatEuros(premium)} di premio assicurativo, TAN fisso ${rate(insuredPlan.tan)}, TAEG fisso ${rate(insuredPlan.taeg)}. Valido per tutta la durata del prestito.`}
        </ZynText>
      )}
      <View>
        <TextLink text="Perché scegliere l'assicurazione?" onPress={() => open('insurance')} />
        <View style={styles.row}>
          <ZynIcon name="icon-download" color={Palette.icon.primary} />
          <View style={styles.fill}>
            <TextLink text={t.insurance.download} onPress={quote.downloadInsurance} />
          </View>
        </View>
      </View>
      <HTMLBlock source={components[2]?.text ?? ''} />
    </View>
  );
}

function Summary({ t, material, amount, plan, isInsured, send, legalText, components }: Simulator) {
  const { rows } = t.summary;
  const insured = isInsured ? ` (di cui ${formatEuros(plan?.assRata)} di premio assicurativo)` : '';
  return (
    <View style={styles.step}>
      <View>
        <ZynText as="heading">{t.summary.heading}</ZynText>
        <ZynText>{t.summary.text}</ZynText>
      </View>
      <View style={styles.purpose}>
        <View style={styles.fill}>
          <ZynText as="label">{material?.description}</ZynText>
          {isGreen(material) && (
            <View style={styles.row}>
              <ZynIcon name={greenChip.subCardIcon} width={16} height={16} />
              <ZynText as="caption">{greenChip.subCard}</ZynText>
            </View>
          )}
        </View>
        <ZynIcon name="icon-state-success-simple" color={Palette.text.color} />
      </View>
      {plan && (
        <PaymentRecap
          sections={[
            {
              rows: [
                [rows.amount, formatEuros(amount && amount.euros * 100)],
                [rows.months, `${plan.durata} mesi`],
                [rows.instalment, `${formatEuros(plan.rata)}${insured}`],
                [rows.tan, rate(plan.tan)],
                [rows.taeg, rate(plan.taeg)],
                [rows.insurance, isInsured ? 'Sì' : 'No'],
                [rows.total, formatEuros(plan.totaleDaRimborsare)],
              ],
            },
          ]}
        />
      )}
      <SeparatorLine color={Palette.line.main} />
      <View style={styles.row}>
        <ZynIcon name="icon-documenti-green" />
        <View style={styles.fill}>
          <TextLink text={t.summary.send} onPress={send} />
        </View>
      </View>
      {!!legalText && <ZynText as="caption">{legalText}</ZynText>}
      {isInsured && <HTMLBlock source={components[2]?.text ?? ''} />}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  cards: { gap: Space.medium },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.round,
    backgroundColor: Palette.surface.main,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.small },
  purpose: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.small,
    padding: Space.large,
    borderRadius: Radius.small,
    backgroundColor: Palette.tint.selected,
  },
  fill: { flex: 1 },
});
