import { useState } from 'react';
import type { ReactNode } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CopyButton } from '../../../Components/CopyButton';
import { EditionIcons } from '../../../Components/EditionIcons';
import { Fact } from '../../../Components/Fact';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { InfoPage } from '../../../Components/InfoPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { useTexts } from '../../../Services/content';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ApplicationStyles, Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import type { ProductPageProps } from '../productPages';
import type { PrintPage } from './printPages';
import { lastSteps } from './texts';
import { usePaymentPrint } from './usePaymentPrint';
import type { PaymentWay, PrintFlow } from './usePaymentPrint';

const ways: PaymentWay[] = ['slip', 'codeline'];

/** The customer's mobile number without the Italian prefix, as the phone field expects it. */
const ownPhone = () =>
  userSelectors.getBauPersonaCliente(store.getState())?.telefonoCellulare?.replace(/^(\+|00)39/, '') ?? '';

/** Prepares a payment outside the app: with a slip at the post office or a code at a tobacconist's. */
export function PaymentPrint(props: ProductPageProps<PrintPage>) {
  const flow = usePaymentPrint(props);
  const { intro } = flow.t;
  if (flow.isPrinting) return <Steps page={props.row.page} dossierNumber={props.dossierNumber} flow={flow} />;
  return (
    <InfoPage
      title={intro.title}
      back={intro.back}
      drawing="card"
      text={intro.text}
      button={{ text: intro.button, onPress: flow.begin }}
    />
  );
}

interface StepsProps {
  page: PrintPage['page'];
  dossierNumber: string;
  flow: PrintFlow;
}

function Steps({ page, dossierNumber, flow }: StepsProps) {
  const { t } = flow;
  const last = useTexts('CreditCardPaymentPrint', lastSteps);
  const form = useForm({ mode: 'onChange', defaultValues: { phone: flow.hasSentCode ? '' : ownPhone() } });
  const { isValid } = useFormState({ control: form.control });
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={flow.restart}
      trackingPath={page}
      steps={{
        amount: {
          ...t.amount,
          disabled: !flow.isAmountRight,
          onNext: flow.reachWay,
          body: <Amount page={page} flow={flow} />,
        },
        way: {
          ...t.way,
          disabled: !flow.way,
          onNext: flow.prepare,
          body: <Way dossierNumber={dossierNumber} flow={flow} />,
        },
        payment:
          flow.way === 'codeline'
            ? {
                ...last.codeline,
                disabled: !isValid,
                onNext: () => flow.send(form.getValues('phone')),
                body: (
                  <Codeline flow={flow}>
                    <FormControllerPhoneNumber
                      control={form.control}
                      name="phone"
                      label={last.codeline.phone}
                      required
                    />
                  </Codeline>
                ),
              }
            : {
                ...last.slip,
                nextCTAIcon: 'icon-download',
                onNext: flow.download,
                body: <ZynText>{last.slip.text}</ZynText>,
              },
      }}
    />
  );
}

function Amount({ page, flow }: Pick<StepsProps, 'page' | 'flow'>) {
  const { amount } = flow.t;
  const [isExplaining, setIsExplaining] = useState(false);
  return (
    <View style={styles.step}>
      <Fact label={amount.instalment} value={formatEuros(flow.instalment)} />
      <View style={ApplicationStyles.ends}>
        <Fact label={amount.arrears} value={formatEuros(flow.arrears)} />
        <TextLink text={amount.arrearsLink} onPress={() => setIsExplaining(true)} />
      </View>
      <ZynText as="label">{amount.question}</ZynText>
      <ZynRadioGroup
        label={amount.question}
        values={[false, true]}
        selected={flow.isOtherAmount}
        onChangeSelected={flow.chooseOther}
        style={styles.choice}
      >
        <ZynCard goToButton title={`L'importo della tua rata da ${formatEuros(flow.instalment)}`} />
        <ZynCard goToButton title={amount.other} />
      </ZynRadioGroup>
      {flow.isOtherAmount && (
        <FormControllerAmount
          label={amount.field}
          maxValue={flow.maxCents}
          maxMessage={amount.tooMuch}
          defaultValue={flow.otherCents === null ? undefined : formatAmount(flow.otherCents)}
          onChangeValue={flow.setOtherCents}
          onBlur={flow.setOtherCents}
        />
      )}
      <MessageDrawer
        visible={isExplaining}
        onClose={() => setIsExplaining(false)}
        title={amount.arrears}
        texts={[amount.arrearsText]}
        button="Ok, ho capito!"
        trackingPath={page}
      />
    </View>
  );
}

function Way({ dossierNumber, flow }: Pick<StepsProps, 'dossierNumber' | 'flow'>) {
  const { way } = flow.t;
  return (
    <View style={styles.step}>
      <Fact label={way.dossier} value={dossierNumber} />
      <Fact label={way.amount} value={formatEuros(flow.cents)} />
      <ZynText as="label">{way.question}</ZynText>
      <ZynRadioGroup
        label={way.question}
        values={ways}
        selected={flow.way}
        onChangeSelected={flow.setWay}
        style={styles.choice}
      >
        {ways.map((one) => (
          <ZynCard
            key={one}
            goToButton
            title={way[one].title}
            subTitle2={way[one].text}
            leftImage={
              <ZynIcon name={one === 'slip' ? EditionIcons.bollettino : 'icon-zyner-codeline'} width={40} height={40} />
            }
          />
        ))}
      </ZynRadioGroup>
    </View>
  );
}

function Codeline({ flow: { cents, slip }, children }: { flow: PrintFlow; children: ReactNode }) {
  const { codeline } = lastSteps;
  const paymentData = `Importo: ${formatEuros(cents)}; Tipo bollettino: ${slip?.tipoBollettino}; Codice cliente: ${slip?.numeroCliente}; conto corrente: ${slip?.contoCorrente}`;
  return (
    <View style={styles.step}>
      <View style={ApplicationStyles.ends}>
        <ZynText as="heading" style={styles.fill}>
          {codeline.data}
        </ZynText>
        <CopyButton label={codeline.copy} text={paymentData} />
      </View>
      <Fact label={codeline.kind} value={slip?.tipoBollettino} />
      <Fact label={codeline.customer} value={slip?.numeroCliente} />
      <Fact label={codeline.amount} value={formatEuros(cents)} />
      <Fact label={codeline.account} value={slip?.contoCorrente} />
      <ZynText>{codeline.text}</ZynText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  choice: { gap: Space.medium },
  fill: { flex: 1 },
});
