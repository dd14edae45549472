import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Palette, Space } from '../../../Theme';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { getCurrentDate } from '../../../Utils/calendar';
import { printDate } from '../../../Utils/dates';
import { PayingProductStep } from '../../Payments/PayingProductStep';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { RefundMode, refundModes } from '../../Payments/RefundMode';
import type { TopUp } from '../topUps';
import { ContactStep } from './ContactStep';
import { texts } from './texts';
import type { TopUpPayment } from './topUpPayment';
import { page, useNewTopUp } from './useNewTopUp';
import type { TopUpFlow } from './useNewTopUp';

/** Tops up a mobile phone. */
export function PhoneRechargeNewScreen({ route }: ScreenProps<'PhoneRechargeNew'>) {
  const old = route.params?.phoneRecharge;
  // Another top-up to begin with is another form.
  return <TopUpForm key={old?.identificationKey} old={old} />;
}

function TopUpForm({ old }: { old: TopUp | undefined }) {
  const flow = useNewTopUp(old);
  const components = useCms('PhoneRechargeNew');
  const { title, button } = texts.confirmation;
  if (!flow.isDone) return <Steps flow={flow} />;
  return (
    <ConfirmationPage
      title={cmsText(components[9]?.title, title)}
      button={{ text: button, onPress: () => navigateBackOnSpecificScreen('PhoneRechargeIndex', undefined) }}
    />
  );
}

/** The step at which a customer with one product begins. */
const CONTACT = 1;

/** In the order of the steps. */
function useItems(flow: TopUpFlow): StepFlowItem[] {
  const components = useCms('PhoneRechargeNew');
  const title = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { person, isCard, isSingle } = flow;
  const { next } = texts;
  const isList = person.page === 'list';
  const ownTitle = texts.contact[person.page].title;
  return [
    {
      title: title(0, texts.product.title),
      back: texts.product.back,
      next,
      disableCTA: !flow.product,
      actionNext: flow.leaveProduct,
      actionBack: flow.leave,
      stepHandling: isSingle ? CONTACT : undefined,
    },
    {
      title: person.page === 'data' ? ownTitle : title(isList ? 1 : 2, ownTitle),
      back: isList && isSingle ? texts.product.back : texts.contact[person.page].back,
      ...(isList ? listPage : { next, disableCTA: !person.isReady }),
      actionNext: flow.leaveContact,
      actionBack: isList ? (isSingle ? flow.leave : undefined) : person.goBack,
      disableChangeStepBack: !isList || isSingle,
    },
    {
      title: title(5, texts.operator.title),
      back: texts.operator.back,
      next,
      disableCTA: !flow.operator,
      actionNext: flow.leaveOperator,
    },
    {
      title: title(6, texts.amount.title),
      back: texts.amount.back,
      next,
      disableCTA: !flow.size,
      actionNext: flow.leaveAmount,
    },
    {
      title: title(7, texts.mode.title),
      back: texts.mode.back,
      next,
      disableCTA: !flow.refundType,
      actionNext: flow.leaveMode,
      skipStepNext: !isCard,
      skipStepBack: !isCard,
    },
    {
      title: title(8, texts.recap.title),
      back: isCard ? texts.mode.title : texts.mode.back,
      next,
      biometricsAuthentication: true,
      actionNext: flow.confirm,
    },
  ];
}

function Steps({ flow }: { flow: TopUpFlow }) {
  const items = useItems(flow);
  const { person } = flow;
  return (
    <>
      <OldStepFlow
        items={items}
        context={texts}
        rightElement
        cancel={flow.leave}
        trackingPath={page}
        forcedStep={flow.hasLostPayer ? 0 : undefined}
        setForcedStep={flow.forgetPayer}
      >
        <PayingProductStep products={flow.products} selected={flow.product} onSelect={flow.choose} />
        <View style={person.page === 'list' && styles.fill}>
          <ContactStep step={person} />
        </View>
        <Operators flow={flow} />
        <Sizes flow={flow} />
        <RefundMode label={texts.mode.title} selected={flow.refundType} onSelect={flow.setRefundType} />
        <View>{flow.order && <Recap order={flow.order} />}</View>
      </OldStepFlow>
      {flow.contactsDrawer}
    </>
  );
}

const Operators = ({ flow: { operators, operator, chooseOperator } }: { flow: TopUpFlow }) => (
  <ReadState read={operators} empty={texts.operator.none}>
    {(offered) => (
      <ZynRadioGroup
        label={texts.operator.title}
        values={offered.map(({ siaCode }) => siaCode)}
        selected={operator?.siaCode}
        onChangeSelected={chooseOperator}
        style={styles.list}
      >
        {offered.map(({ siaCode, name }) => (
          <ZynCard key={siaCode} goToButton title={name ?? ''} leftImage={<Initial name={name ?? ''} />} />
        ))}
      </ZynRadioGroup>
    )}
  </ReadState>
);

/** Stands for the operator's own sign. */
const Initial = ({ name }: { name: string }) => (
  <View style={styles.initial} aria-hidden>
    <ZynText as="heading" style={styles.letter}>
      {name.charAt(0).toUpperCase()}
    </ZynText>
  </View>
);

const Sizes = ({ flow: { sizes, size, setSize } }: { flow: TopUpFlow }) => (
  <ZynRadioGroup
    label={texts.amount.title}
    values={sizes}
    selected={size}
    onChangeSelected={setSize}
    style={styles.sizes}
  >
    {sizes.map(({ amount }) => (
      <ZynCard key={amount} goToButton title={`${amount} €`} style={styles.size} />
    ))}
  </ZynRadioGroup>
);

function Recap({ order }: { order: TopUpPayment }) {
  const { operator, contact, size, refundType } = order;
  const [amount, fees] = [centsOf(size.amount), centsOf(size.fees)];
  return (
    <PaymentRecap
      sections={[
        {
          rows: [
            ['Operatore', operator.name],
            ['Cellulare', contact.rivedoNumber],
            ['Importo', formatEuros(amount)],
            ['Commissioni', formatEuros(fees)],
            ['Importo totale', formatEuros(amount + fees)],
            ...(refundType ? ([['Modalità di rimborso', refundModes[refundType]]] satisfies [string, string][]) : []),
            ['Data pagamento', printDate(getCurrentDate())],
          ],
        },
      ]}
    />
  );
}

/** The address book scrolls by itself. */
const listPage: StepFlowItem = {
  disableZynContainer: true,
  scrollDisabled: true,
  containerCustomStyle: { maxWidth: '100%', paddingVertical: 0, paddingHorizontal: 0 },
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { gap: Space.large },
  initial: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 45,
    borderRadius: 23,
    backgroundColor: Palette.lightColorIcon.backgroundColor,
  },
  letter: { color: Palette.lightColorIcon.color },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.large },
  // Two beside each other.
  size: { flexGrow: 1, flexBasis: '40%' },
});
