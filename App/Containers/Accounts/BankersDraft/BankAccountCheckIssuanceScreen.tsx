import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, getCustomParam, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import type { AmountLimits } from '../../../Utils/amountInput';
import { formatEuros, formatMoney } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { AmountField, isAmountAllowed } from '../../Payments/AmountField';
import { TypedField } from '../../Payments/TypedField';
import { Fact } from '../../ProductServices/Fact';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { findPayeeProblem } from './draft';
import { texts } from './texts';
import { useBankAccountCheckIssuanceScreen } from './useBankAccountCheckIssuanceScreen';

const limits: AmountLimits = { required: true, minValue: 1 };

/** Orders a banker's draft, which comes by registered post. */
export function BankAccountCheckIssuanceScreen({ dossierNumber }: ProductPageProps) {
  const components = useCms('CheckIssuanceFormComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const titles = { payee: titleOf(1, texts.payee.title), amount: titleOf(2, texts.amount.title) };
  const { page, form, change, hasChoice, addresses, cheque, ...flow } = useBankAccountCheckIssuanceScreen(
    dossierNumber,
    titles,
  );
  const { recap, done } = texts;

  if (page === 'done') {
    return (
      <ConfirmationPage
        isPending
        title={titleOf(5, done.title)}
        text={cmsText(components[5]?.subtitle, done.text)}
        button={{ text: done.button, onPress: flow.leave }}
      />
    );
  }
  if (page === 'intro') {
    return (
      <InfoPage
        title={titleOf(0, texts.intro.title)}
        back={texts.intro.back}
        drawing="signature"
        text={cmsText(getCustomParam(components[0], 'note'), texts.intro.text)}
        button={{ text: texts.intro.button, disabled: !flow.canBegin, onPress: flow.begin }}
      />
    );
  }
  return (
    <ZynStepFlow
      items={[
        {
          ...texts.payee,
          title: titles.payee,
          back: titleOf(0, texts.payee.back),
          disableCTA: findPayeeProblem(form.payee) !== undefined,
          actionNext: flow.passPayee,
          actionBack: flow.toIntro,
        },
        {
          ...texts.amount,
          title: titles.amount,
          back: titles.payee,
          disableCTA: !isAmountAllowed(form.cents, limits),
          actionNext: hasChoice ? flow.passAmount : flow.reachRecap,
        },
        ...(hasChoice
          ? [
              {
                ...texts.address,
                title: titleOf(3, texts.address.title),
                back: titles.amount,
                disableCTA: !flow.address,
                actionNext: flow.reachRecap,
              },
            ]
          : []),
        {
          ...recap,
          title: titleOf(4, recap.title),
          back: hasChoice ? titleOf(3, texts.address.title) : titles.amount,
          biometricsAuthentication: true,
          actionNext: flow.confirm,
        },
      ]}
      context={texts}
      rightElement
      cancel={flow.toIntro}
      trackingPath={flow.trackingPath}
    >
      <TypedField
        label={texts.payee.field}
        value={form.payee}
        onChange={(payee) => change({ payee })}
        findProblem={findPayeeProblem}
        hint={texts.payee.missing}
      />
      <AmountField
        label={texts.amount.field}
        cents={form.cents}
        onChange={(cents) => change({ cents })}
        limits={limits}
        note={flow.balance == null ? undefined : `${texts.amount.balance} ${formatEuros(flow.balance)}`}
      />
      {hasChoice ? (
        <View style={styles.step}>
          <ZynText as="heading">{texts.address.text}</ZynText>
          <ZynRadioGroup
            label={texts.address.text}
            values={addresses.map(({ type }) => type)}
            selected={form.delivery}
            onChangeSelected={(delivery) => change({ delivery })}
            style={styles.choices}
          >
            {addresses.map(({ type, title, text }) => (
              <ZynCard key={type} goToButton title={title} subTitle2={text} />
            ))}
          </ZynRadioGroup>
        </View>
      ) : null}
      <View style={styles.step}>
        <Fact label={recap.payee} value={form.payee} />
        <Fact label={recap.amount} value={`${formatMoney(cheque?.amount ?? 0)} €`} />
        <Fact label={recap.fees} value={`${formatMoney(cheque?.fees ?? 0)} €`} />
        <Fact label={recap.day} value={printDate(form.day)} />
        <Fact label={recap.address} value={flow.address?.text} />
      </View>
    </ZynStepFlow>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.large }, choices: { gap: Space.medium } });
