import { useState } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { InfoPage } from '../../../Components/InfoPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { OldStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { store } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ApplicationStyles, Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import { CopyButton } from '../CopyButton';
import { Fact } from '../Fact';
import type { ProductPageProps } from '../productPages';
import type { PrintPage } from './printPages';
import { texts } from './texts';
import { usePaymentPrint } from './usePaymentPrint';
import type { PaymentWay } from './usePaymentPrint';

const ways: PaymentWay[] = ['slip', 'codeline'];

/** The customer's number as the form wants it, without the country's prefix. */
const ownPhone = () =>
  userSelectors.getBauPersonaCliente(store.getState())?.telefonoCellulare?.replace(/^(\+|00)39/, '') ?? '';

/** Pays an instalment outside of the app: with a slip at the post office, or with a code at a tobacconist's. */
export function PaymentPrint(props: ProductPageProps<PrintPage>) {
  const flow = usePaymentPrint(props);
  const { components, titleOf } = flow;
  if (flow.isPrinting) return <Steps page={props.row.page} dossierNumber={props.dossierNumber} flow={flow} />;
  return (
    <InfoPage
      title={titleOf(0, texts.intro.title)}
      back={texts.intro.back}
      drawing="card"
      text={cmsText(components[0]?.customParameters?.[0]?.value, texts.intro.text)}
      button={{ text: texts.intro.button, onPress: flow.begin }}
    />
  );
}

interface StepsProps {
  page: PrintPage['page'];
  dossierNumber: string;
  flow: ReturnType<typeof usePaymentPrint>;
}

function Steps({ page, dossierNumber, flow }: StepsProps) {
  const { titleOf, cents, slip, way, isOther } = flow;
  const [isExplaining, setIsExplaining] = useState(false);
  const form = useForm({ mode: 'onChange', defaultValues: { phone: flow.hasSentCode ? '' : ownPhone() } });
  const { isValid } = useFormState({ control: form.control });
  // The last step's texts are the card's for all products.
  const ofCard = useCms('CreditCardPaymentPrint');
  const isSlip = way !== 'codeline';
  const last = isSlip ? texts.slip : texts.codeline;
  const { amount, codeline } = texts;
  const paymentData = `Importo: ${formatAmount(cents)}€; Tipo bollettino: ${slip?.tipoBollettino}; Codice cliente: ${slip?.numeroCliente}; conto corrente: ${slip?.contoCorrente}`;

  return (
    <>
      <OldStepFlow
        items={[
          {
            title: titleOf(1, amount.title),
            back: amount.back,
            next: amount.next,
            disableCTA: !flow.isAmountRight,
            actionNext: flow.reachWay,
            actionBack: flow.restart,
          },
          {
            title: titleOf(2, texts.way.title),
            back: texts.way.back,
            next: texts.way.next,
            disableCTA: !way,
            actionNext: flow.prepare,
          },
          {
            title: cmsText(ofCard[isSlip ? 3 : 4]?.title, last.title),
            back: texts.back,
            next: last.next,
            nextCTAIcon: isSlip ? 'icon-download' : undefined,
            disableCTA: !isSlip && !isValid,
            actionNext: isSlip ? flow.download : () => flow.send(form.getValues('phone')),
          },
        ]}
        context={{ cancelDrawer: texts.cancelDrawer }}
        rightElement
        cancel={flow.restart}
        trackingPath={page}
      >
        <View style={styles.step}>
          <Fact label={amount.instalment} value={formatEuros(flow.instalment)} />
          <View style={ApplicationStyles.ends}>
            <Fact label={amount.arrears} value={formatEuros(flow.arrears)} />
            <TextLink text={amount.arrearsLink} onPress={() => setIsExplaining(true)} />
          </View>
          <ZynText as="label">{amount.title}</ZynText>
          <ZynRadioGroup
            label={amount.title}
            values={[false, true]}
            selected={isOther}
            onChangeSelected={flow.chooseOther}
            style={styles.choice}
          >
            <ZynCard goToButton title={`L'importo della tua rata da ${formatAmount(flow.instalment)}`} />
            <ZynCard goToButton title={amount.other} />
          </ZynRadioGroup>
          {isOther && (
            <FormControllerAmount
              label={amount.field}
              maxValue={flow.most}
              maxMessage={amount.tooMuch}
              defaultValue={flow.otherCents === null ? undefined : formatAmount(flow.otherCents)}
              onChangeValue={flow.setOtherCents}
              onBlur={flow.setOtherCents}
            />
          )}
        </View>
        <View style={styles.step}>
          <Fact label={texts.way.dossier} value={dossierNumber} />
          <Fact label={texts.way.amount} value={formatEuros(cents)} />
          <ZynText as="label">{texts.way.question}</ZynText>
          <ZynRadioGroup
            label={texts.way.question}
            values={ways}
            selected={way}
            onChangeSelected={flow.setWay}
            style={styles.choice}
          >
            {ways.map((one) => (
              <ZynCard
                key={one}
                goToButton
                title={texts.way[one].title}
                subTitle2={texts.way[one].text}
                leftImage={
                  <ZynIcon
                    name={one === 'slip' ? EditionIcons.bollettino : 'icon-zyner-codeline'}
                    width={40}
                    height={40}
                  />
                }
              />
            ))}
          </ZynRadioGroup>
        </View>
        {isSlip ? (
          <ZynText>{cmsText(ofCard[3]?.customParameters?.[0]?.value, texts.slip.text)}</ZynText>
        ) : (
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
            <FormControllerPhoneNumber control={form.control} name="phone" label={codeline.phone} required />
          </View>
        )}
      </OldStepFlow>
      <MessageDrawer
        visible={isExplaining}
        onClose={() => setIsExplaining(false)}
        title={amount.arrears}
        texts={[amount.arrearsText]}
        button="Ok, ho capito!"
        trackingPath={page}
      />
    </>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  choice: { gap: Space.medium },
  fill: { flex: 1 },
});
