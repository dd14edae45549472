import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { FormControllerFiscalCode } from '../../../Components/Form/FormControllerFiscalCode';
import { FormControllerPhoneNumber } from '../../../Components/Form/FormControllerPhoneNumber';
import { FormControllerText } from '../../../Components/Form/FormControllerText';
import { IbanField } from '../../../Components/Form/IbanField';
import { SelectField } from '../../../Components/Form/SelectField';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { ValidationPatterns } from '../../../Utils/validation';
import { accountAgeLabel, accountAges } from '../ExternalAccount/accountAge';
import { CheckIbanNotice } from '../ExternalAccount/CheckIbanNotice';
import type { ProductPageProps } from '../productPages';
import type { RepaymentParams } from '../repaymentParams';
import { ServicePage } from '../ServicePage';
import type { RepaymentModifyPage } from './repaymentPages';
import { nationalities, texts } from './texts';
import { useRepaymentModify } from './useRepaymentModify';
import type { RepaymentFlow } from './useRepaymentModify';

const { labels, problems } = texts;

interface StageProps {
  flow: RepaymentFlow;
  row: RepaymentModifyPage;
}

/**
 * Changes the account from which the instalments of a card, credit line or loan are debited. Customers who pay by
 * postal slip switch to a debit here.
 */
export function RepaymentModify(props: ProductPageProps<RepaymentModifyPage, RepaymentParams>) {
  const { row } = props;
  const flow = useRepaymentModify(props);
  const { t, stage, leave } = flow;
  if (stage === 'intro') return <Introduction row={row} flow={flow} />;
  if (stage === 'modify') return <Steps row={row} flow={flow} />;
  return (
    <ConfirmationPage
      isPending={stage === 'pending'}
      title={stage === 'pending' ? t.pending.title : t.signed}
      text={stage === 'pending' ? t.pending.text : undefined}
      button={{ text: t.leave, onPress: leave }}
    />
  );
}

function Introduction({ row, flow: { t, state, begin } }: StageProps) {
  const { intro } = t;
  const isDebited = state.data?.tipoPag === 'B';
  return (
    <ServicePage
      title={intro.title}
      back={intro.back}
      onBack={() => navigateBack()}
      help={
        <HowItWorks
          light
          link={intro.howTo}
          title={intro.helpTitle}
          text={isDebited ? intro.explainAccount : intro.explainSlip}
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

const Steps = ({ row, flow }: StageProps) => (
  <ZynStepFlow
    question={flow.t.cancelDrawer}
    leave={flow.giveUp}
    trackingPath={row.page}
    steps={{
      name: {
        ...flow.t.name,
        disabled: !flow.isNameValid,
        onNext: flow.reachFiscalCode,
        body: <Name flow={flow} />,
      },
      fiscalCode: {
        ...flow.t.fiscalCode,
        disabled: !flow.isFiscalCodeValid,
        onNext: flow.checkHolder,
        body: <FiscalCode flow={flow} />,
      },
      account: {
        ...flow.t.account,
        disabled: !flow.isAccountValid,
        onNext: flow.reachRecap,
        body: <Account row={row} flow={flow} />,
      },
      recap: { ...flow.t.recap, onNext: flow.confirm, body: <Recap flow={flow} /> },
      print: !flow.isDigital && {
        ...flow.t.print,
        nextCTAIcon: 'icon-download',
        onNext: flow.print,
        body: <ZynText>{flow.t.print.text}</ZynText>,
      },
    }}
  />
);

// An empty name field turns red without a message, as in the other forms.
const findNameProblem = (text: string) =>
  text && !ValidationPatterns.NAME.test(text.trim()) ? problems.name : undefined;

const Name = ({ flow: { control } }: Pick<StageProps, 'flow'>) => (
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
);

const FiscalCode = ({ flow: { control, form, choose } }: Pick<StageProps, 'flow'>) => (
  <View style={styles.fields}>
    <FormControllerFiscalCode control={control} name="fiscalCode" required />
    <SelectField
      label={labels.nationality}
      options={nationalities}
      value={form.nationality}
      onChange={(nationality) => choose({ nationality })}
    />
  </View>
);

const Account = ({ row, flow: { t, control, form, choose, ...flow } }: StageProps) => (
  <View style={styles.fields}>
    <FormControllerPhoneNumber control={control} name="phoneNumber" required label={labels.phone} />
    <IbanField
      label={labels.iban}
      value={form.iban}
      onChange={(iban) => choose({ iban })}
      hint={problems.wrongIban}
      // Shown in the IBAN field's own line: otherwise the next field would move while the customer presses it.
      status={flow.isChecking ? t.account.checking : undefined}
      findProblem={flow.findProblem}
      problem={flow.ibanProblem}
      onComplete={flow.checkIban}
    />
    <SelectField label={accountAgeLabel} options={accountAges} value={form.age} onChange={(age) => choose({ age })} />
    <CheckIbanNotice productName={row.productName} />
    {flow.checkAgain && <TextLink text={t.account.again} onPress={flow.checkAgain} />}
  </View>
);

const labelOf = <Value,>(options: readonly { value: Value; label: string }[], chosen: unknown) =>
  options.find(({ value }) => value === chosen)?.label;

const Recap = ({ flow: { form } }: Pick<StageProps, 'flow'>) => (
  <View style={styles.fields}>
    <Fact label={labels.name} value={form.nome} />
    <Fact label={labels.surname} value={form.cognome} />
    <Fact label={labels.fiscalCode} value={form.fiscalCode} />
    <Fact label={labels.nationality} value={labelOf(nationalities, form.nationality)} />
    <Fact label={labels.iban} value={form.iban} />
    <Fact label={labels.age} value={labelOf(accountAges, form.age)} />
    <Fact label={labels.phone} value={form.phoneNumber} />
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: Space.medium },
});
