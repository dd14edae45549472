import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { IbanField } from '../../../Components/Form/IbanField';
import { SelectField } from '../../../Components/Form/SelectField';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { ValidationPatterns } from '../../../Utils/validation';
import { accountAgeLabel, accountAges } from '../ExternalAccount/accountAge';
import { CheckIbanNotice } from '../ExternalAccount/CheckIbanNotice';
import { Fact } from '../Fact';
import { HowItWorks } from '../HowItWorks';
import type { ProductPageProps } from '../productPages';
import type { RepaymentParams } from '../repaymentParams';
import { ServicePage } from '../ServicePage';
import type { RepaymentModifyPage } from './repaymentPages';
import { nationalities, texts } from './texts';
import { useRepaymentModify } from './useRepaymentModify';

const { intro, holder, person, account, recap, print, labels, pending, cancelDrawer, problems } = texts;

type Flow = ReturnType<typeof useRepaymentModify>;

interface StageProps {
  flow: Flow;
  row: RepaymentModifyPage;
}

/** Has the instalments of a card, a line or a loan taken from another account. */
export function RepaymentModify(props: ProductPageProps<RepaymentModifyPage, RepaymentParams>) {
  const { row } = props;
  const flow = useRepaymentModify(props);
  const components = useCms(row.content);
  const { stage, leave } = flow;
  if (stage === 'intro') return <Introduction row={row} flow={flow} />;
  if (stage === 'modify') return <Steps row={row} flow={flow} />;
  return (
    <ConfirmationPage
      isPending={stage === 'pending'}
      title={stage === 'pending' ? cmsText(components[6]?.title, pending.title) : texts.signed}
      text={stage === 'pending' ? cmsText(components[6]?.subtitle, pending.text) : undefined}
      button={{ text: texts.leave, onPress: leave }}
    />
  );
}

function Introduction({ row, flow: { state, begin } }: StageProps) {
  const [text] = useCms(row.content);
  const isDebited = state.data?.tipoPag === 'B';
  return (
    <ServicePage
      title={cmsText(text?.title, intro.title)}
      back={intro.back}
      onBack={() => navigateBack()}
      help={
        <HowItWorks
          light
          text={cmsText(text?.subtitle, intro.howTo)}
          title={cmsText(text?.title, intro.howTo)}
          explanation={isDebited ? cmsText(text?.text, intro.explainAccount) : intro.explainSlip}
          page={row.page}
        />
      }
      bottom={<ZynButton buttonType="primary" text={intro.button} disabled={!state.data} onPress={begin} />}
    >
      <ReadState read={state}>
        {({ tipoPag, iban }) => (
          <>
            <Fact label={intro.mode} value={tipoPag === 'B' ? intro.fromAccount : intro.bySlip} />
            {tipoPag === 'B' && <Fact label={intro.iban} value={iban} />}
          </>
        )}
      </ReadState>
    </ServicePage>
  );
}

const labelOf = <Value,>(options: readonly { value: Value; label: string }[], chosen: unknown) =>
  options.find(({ value }) => value === chosen)?.label;

function Steps({ row, flow }: StageProps) {
  const { control, form, isDigital, choose } = flow;
  const components = useCms(row.content);
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  // An empty field is red without a word, as everywhere.
  const findNameProblem = (text: string) =>
    text && !ValidationPatterns.NAME.test(text.trim()) ? problems.name : undefined;
  return (
    <OldStepFlow
      items={[
        {
          ...holder,
          title: titleOf(1, holder.title),
          disableCTA: !flow.isHolderGood,
          actionNext: flow.reachPerson,
          actionBack: flow.giveUp,
        },
        {
          ...person,
          title: titleOf(2, person.title),
          disableCTA: !flow.isPersonGood,
          actionNext: flow.checkHolder,
        },
        {
          back: account.back,
          next: account.next,
          title: titleOf(3, account.title),
          disableCTA: !flow.isAccountGood,
          actionNext: flow.reachRecap,
        },
        { ...recap, title: titleOf(4, recap.title), actionNext: flow.confirm },
        { ...print, title: titleOf(5, print.title), nextCTAIcon: 'icon-download', actionNext: flow.print },
      ]}
      context={{ cancelDrawer }}
      rightElement
      cancel={flow.giveUp}
      trackingPath={row.page}
    >
      <View style={styles.fields}>
        <FormControllerText control={control} name="nome" required label={labels.name} findProblem={findNameProblem} />
        <FormControllerText
          control={control}
          name="cognome"
          required
          label={labels.surname}
          findProblem={findNameProblem}
        />
      </View>
      <View style={styles.fields}>
        <FormControllerFiscalCode control={control} name="fiscalCode" required />
        <SelectField
          label={labels.nationality}
          options={nationalities}
          value={form.nationality}
          onChange={(nationality) => choose({ nationality })}
        />
      </View>
      <View style={styles.fields}>
        <FormControllerPhoneNumber control={control} name="phoneNumber" required label={labels.phone} />
        <IbanField
          label={labels.iban}
          value={form.iban}
          onChange={(iban) => choose({ iban })}
          hint={problems.wrongItalian}
          // Where there is room for it: nothing may move under a finger that is on its way to the next field.
          status={flow.isChecking ? account.checking : undefined}
          findProblem={flow.findProblem}
          problem={flow.ibanProblem}
          onLeave={flow.checkIban}
        />
        <SelectField
          label={accountAgeLabel}
          options={accountAges}
          value={form.age}
          onChange={(age) => choose({ age })}
        />
        <CheckIbanNotice productName={row.productName} />
        {flow.checkAgain && <TextLink text={account.again} onPress={flow.checkAgain} />}
      </View>
      <View style={styles.fields}>
        <Fact label={labels.name} value={form.nome} />
        <Fact label={labels.surname} value={form.cognome} />
        <Fact label={labels.fiscalCode} value={form.fiscalCode} />
        <Fact label={labels.nationality} value={labelOf(nationalities, form.nationality)} />
        <Fact label={labels.iban} value={form.iban} />
        <Fact label={labels.age} value={labelOf(accountAges, form.age)} />
        <Fact label={labels.phone} value={form.phoneNumber} />
      </View>
      {isDigital ? null : <ZynText>{cmsText(components[5]?.customParameters?.[0]?.value, print.text)}</ZynText>}
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({
  fields: { gap: Space.medium },
});
