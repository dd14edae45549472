import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { IconName } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText } from '../../../Services/content';
import { Palette, Radius, Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { AmountStep } from './AmountStep';
import { AmountDrawer, EmailDrawer, InsuranceDrawer } from './drawers';
import { euros, isGreen, rate } from './rules';
import { texts } from './texts';
import { useSimulatorePPScreen } from './useSimulatorePPScreen';
import type { Simulator } from './useSimulatorePPScreen';

const { step1, step2, step3, step4, step5 } = texts;

/** What a loan would cost, from what it is for to the request: for customers and for whoever has still to become one. */
export function SimulatorePPScreen() {
  const simulator = useSimulatorePPScreen();
  const { components, category, material, purposes, isSent, leave } = simulator;
  if (isSent) {
    const title = cmsText(components[5]?.title, step5.salvaPreventivoDrawer.typTitle);
    return <ConfirmationPage title={title} button={{ text: 'Torna alla home', onPress: leave }} />;
  }
  // The only purpose of its category is chosen with it.
  const isOnlyOne = purposes.length === 1 && !!material;
  const items: StepFlowItem[] = [
    {
      title: cmsText(components[0]?.title, step1.bigTitle),
      back: step1.backButton,
      next: step1.next,
      disableCTA: category === undefined,
      actionNext: simulator.toPurposes,
      actionBack: leave,
    },
    {
      title: category,
      back: step2.backButton,
      next: step2.next,
      disableCTA: !material,
      actionNext: simulator.toAmount,
      skipStepNext: isOnlyOne,
      skipStepBack: isOnlyOne,
    },
    {
      title: texts.back,
      back: category,
      next: step3.next,
      disableCTA: !simulator.isReady,
      actionNext: simulator.toInsurance,
    },
    {
      title: step4.bigTitle,
      back: step4.backButton,
      next: step4.next,
      disableCTA: !simulator.insuredPlan,
      actionNext: () => simulator.toSummary(true),
      secondaryNext: step4.secondaryNext,
      secondaryNextAction: () => simulator.toSummary(false),
      changeStepSecondaryCTA: true,
      actionBack: simulator.backToAmount,
    },
    { title: step5.bigTitle, back: step4.bigTitle, next: step5.next, actionNext: simulator.goOn },
  ];
  return (
    <>
      <OldStepFlow items={items} context={texts} rightElement shadowedButton cancel={leave} trackingPath="simulatorePp">
        <Categories {...simulator} />
        <Purposes {...simulator} />
        <AmountStep {...simulator} />
        <Insurance {...simulator} />
        <Summary {...simulator} />
      </OldStepFlow>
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

const Categories = ({ rules, categories, category, chooseCategory }: Simulator) => (
  <View style={styles.step}>
    <ZynText as="heading">{step1.title}</ZynText>
    <ReadState read={rules}>
      {() => (
        <ZynRadioGroup
          label={step1.title}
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

const Purposes = ({ purposes, material, choosePurpose }: Simulator) => (
  <View style={styles.step}>
    <ZynText as="heading">{step2.title}</ZynText>
    <ZynRadioGroup
      label={step2.title}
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

function Insurance({ insuredPlan, premium, withInsurance, quote, open, components }: Simulator) {
  const { insurance } = step3;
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
          {`${formatAmount(insuredPlan.rata - premium)}€ di rimborso prestito e ${formatAmount(premium)}€ di premio assicurativo, TAN fisso ${rate(insuredPlan.tan)}, TAEG fisso ${rate(insuredPlan.taeg)}. Valido per tutta la durata del prestito.`}
        </ZynText>
      )}
      <View>
        <TextLink text="Perché scegliere l'assicurazione?" onPress={() => open('insurance')} />
        <View style={styles.row}>
          <ZynIcon name="icon-download" color={Palette.icon.primary} />
          <View style={styles.fill}>
            <TextLink text={insurance.drawerLinkText} onPress={quote.downloadInsurance} />
          </View>
        </View>
      </View>
      <HTMLBlock source={components[2]?.text ?? ''} />
    </View>
  );
}

function Summary({ material, amount, plan, isInsured, send, legalText, components }: Simulator) {
  const { summary } = step5;
  const insured = isInsured ? ` (di cui ${formatEuros(plan?.assRata)} di premio assicurativo)` : '';
  return (
    <View style={styles.step}>
      <View>
        <ZynText as="heading">{step5.title1}</ZynText>
        <ZynText>{step5.subtitle1}</ZynText>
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
                [summary.amount, euros(amount?.euros)],
                [summary.durata, `${plan.durata} mesi`],
                [summary.rata, `${formatEuros(plan.rata)}${insured}`],
                [summary.tan, rate(plan.tan)],
                [summary.taeg, rate(plan.taeg)],
                [summary.assicurazione, isInsured ? 'Si' : 'No'],
                [summary.tot, formatEuros(plan.totaleDaRimborsare)],
              ],
            },
          ]}
        />
      )}
      <SeparatorLine color={Palette.line.main} />
      <View style={styles.row}>
        <ZynIcon name="icon-documenti-green" />
        <View style={styles.fill}>
          <TextLink text={step5.link} onPress={send} />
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
