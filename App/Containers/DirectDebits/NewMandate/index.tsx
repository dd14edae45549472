import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import type { BankAccount } from '../../../Models/products';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { numberOf } from '../../Payments/senderAccount';
import { TypedField } from '../../Payments/TypedField';
import { CompanyField } from './CompanyField';
import type { AuthType } from './newMandate';
import { texts } from './texts';
import { findNameProblem, findReferenceProblem, page, useNewMandate } from './useNewMandate';
import type { NewMandateFlow } from './useNewMandate';

const { next, company, kind, reference, payer, recap } = texts;

const kinds: AuthType[] = ['01', '02'];
const kindOf = (authType?: AuthType) => (authType === '01' ? kind.recurring : kind.single);

interface NewMandateProps {
  account: BankAccount;
  onLeave: () => void;
  onDone: () => void;
}

export function NewMandate({ account, onLeave, onDone }: NewMandateProps) {
  const flow = useNewMandate(account, onDone);
  const { values, change, isReady, reach } = flow;
  return (
    <ZynStepFlow
      question={texts.cancelDrawer}
      leave={onLeave}
      trackingPath={page}
      steps={{
        company: {
          ...company,
          title: values.company ? company.titleChosen : company.title,
          next,
          disabled: !values.company,
          onNext: reach(2, kind.title),
          body: <CompanyStep flow={flow} />,
        },
        kind: {
          ...kind,
          next,
          disabled: !values.authType,
          onNext: reach(3, reference.title),
          body: (
            <ZynRadioGroup
              label={kind.title}
              values={kinds}
              selected={values.authType}
              onChangeSelected={(authType) => change({ authType })}
              style={styles.cards}
            >
              {kinds.map((one) => (
                <ZynCard key={one} goToButton title={kindOf(one)} />
              ))}
            </ZynRadioGroup>
          ),
        },
        reference: {
          ...reference,
          next,
          disabled: !isReady.reference,
          onNext: reach(4, payer.title),
          body: <Reference value={values.reference} onChange={(text) => change({ reference: text })} />,
        },
        payer: {
          ...payer,
          next,
          disabled: !isReady.payer,
          onNext: reach(5, recap.title),
          body: <Payer flow={flow} />,
        },
        recap: {
          ...recap,
          biometricsAuthentication: true,
          onNext: flow.confirm,
          body: <Recap flow={flow} account={account} />,
        },
      }}
    />
  );
}

interface StepProps {
  flow: NewMandateFlow;
}

const CompanyStep = ({ flow: { values, change, day } }: StepProps) => (
  <View style={styles.step}>
    <CompanyField company={values.company} onChoose={(chosen) => change({ company: chosen })} />
    {values.company && (
      <PaymentRecap
        sections={[
          {
            title: company.titleChosen,
            rows: [
              [company.name, values.company.companyName],
              [company.id, values.company.companyId],
              [company.date, printDate(day)],
            ],
          },
        ]}
      />
    )}
  </View>
);

const Payer = ({ flow: { values, change } }: StepProps) => (
  <View style={styles.cards}>
    <TypedField
      label={payer.name}
      value={values.name}
      findProblem={findNameProblem}
      hint={payer.hint}
      onChange={(name) => change({ name })}
    />
    <TypedField
      label={payer.surname}
      value={values.surname}
      findProblem={findNameProblem}
      hint={payer.hint}
      onChange={(surname) => change({ surname })}
    />
  </View>
);

function Recap({ flow: { values, day, payerName }, account }: StepProps & { account: BankAccount }) {
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  return (
    <PaymentRecap
      sections={[
        {
          title: recap.payee,
          rows: [
            [recap.company, values.company?.companyName],
            [recap.companyId, values.company?.companyId],
            [recap.account, numberOf(account)],
            [recap.date, printDate(day)],
            [recap.reference, values.reference],
            [recap.customer, `${registry?.name ?? ''} ${registry?.surname ?? ''}`.trim()],
            [recap.kind, kindOf(values.authType)],
          ],
        },
        { title: recap.payer, rows: [[recap.payerName, payerName]] },
      ]}
    />
  );
}

function Reference({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  return (
    <View>
      <TypedField label={reference.label} value={value} findProblem={findReferenceProblem} onChange={onChange} />
      <TextLink text={reference.link} onPress={() => setIsHelpOpen(true)} />
      <MessageDrawer
        visible={isHelpOpen}
        onClose={() => setIsHelpOpen(false)}
        title={reference.help.title}
        texts={[reference.help.text]}
        button={reference.help.button}
        trackingPath={page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.huge },
  cards: { gap: Space.large },
});
