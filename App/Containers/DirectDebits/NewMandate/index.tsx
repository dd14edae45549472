import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { OldStepFlow } from '../../../Components/StepFlow';
import type { StepFlowItem } from '../../../Components/StepFlow';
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

const { next, step1, step2, step3, step4, step5 } = texts;

const kinds: AuthType[] = ['01', '02'];
const kindOf = (authType?: AuthType) => (authType === '01' ? step2.card1 : step2.card2);

interface NewMandateProps {
  account: BankAccount;
  onLeave: () => void;
  onDone: () => void;
}

/** Lets a company take money from the account: which one, how often, by which reference, and for whom. */
export function NewMandate({ account, onLeave, onDone }: NewMandateProps) {
  const { values, change, day, payer, isReady, reach, confirm } = useNewMandate(account, onDone);
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  const { company, authType, reference, name, surname } = values;
  const items: StepFlowItem[] = [
    {
      title: company ? step1.azienda.title : step1.title,
      back: step1.back,
      next,
      disableCTA: !company,
      actionNext: reach(2, step2.title),
      actionBack: onLeave,
    },
    {
      title: step2.title,
      back: step2.back,
      next,
      disableCTA: !authType,
      actionNext: reach(3, step3.title),
    },
    {
      title: step3.title,
      back: step3.back,
      next,
      disableCTA: !isReady.reference,
      actionNext: reach(4, step4.title),
    },
    {
      title: step4.title,
      back: step4.back,
      next,
      disableCTA: !isReady.payer,
      actionNext: reach(5, step5.title),
    },
    { title: step5.title, back: step5.back, next: step5.next, biometricsAuthentication: true, actionNext: confirm },
  ];
  return (
    <OldStepFlow items={items} context={texts} rightElement cancel={onLeave} trackingPath={page}>
      <View style={styles.step}>
        <CompanyField company={company} onChoose={(chosen) => change({ company: chosen })} />
        {company && (
          <PaymentRecap
            sections={[
              {
                title: step1.azienda.title,
                rows: [
                  [step1.azienda.companyName, company.companyName],
                  [step1.azienda.idCode, company.companyId],
                  [step1.azienda.date, printDate(day)],
                ],
              },
            ]}
          />
        )}
      </View>
      <ZynRadioGroup
        label={step2.title}
        values={kinds}
        selected={authType}
        onChangeSelected={(chosen) => change({ authType: chosen })}
        style={styles.cards}
      >
        {kinds.map((kind) => (
          <ZynCard key={kind} goToButton title={kindOf(kind)} />
        ))}
      </ZynRadioGroup>
      <Reference value={reference} onChange={(text) => change({ reference: text })} />
      <View style={styles.cards}>
        <TypedField
          label={step4.nome}
          value={name}
          findProblem={findNameProblem}
          hint={step4.hint}
          onChange={(text) => change({ name: text })}
        />
        <TypedField
          label={step4.cognome}
          value={surname}
          findProblem={findNameProblem}
          hint={step4.hint}
          onChange={(text) => change({ surname: text })}
        />
      </View>
      <PaymentRecap
        sections={[
          {
            title: step5.section1,
            rows: [
              [step5.azienda, company?.companyName],
              [step5.codiceId, company?.companyId],
              [step5.contoAddebito, numberOf(account)],
              [step5.data, printDate(day)],
              [step5.rif, reference],
              [step5.nominativo, `${registry?.name ?? ''} ${registry?.surname ?? ''}`.trim()],
              [step5.type, kindOf(authType)],
            ],
          },
          { title: step5.section2, rows: [[step5.nome, payer]] },
        ]}
      />
    </OldStepFlow>
  );
}

/** The company's own name for the mandate, and where the customer finds it. */
function Reference({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  return (
    <View>
      <TypedField label={step3.text} value={value} findProblem={findReferenceProblem} onChange={onChange} />
      <TextLink text={step3.link} onPress={() => setIsHelpOpen(true)} />
      <MessageDrawer
        visible={isHelpOpen}
        onClose={() => setIsHelpOpen(false)}
        title={step3.modalTitle}
        texts={[step3.modalContent]}
        button={step3.button}
        trackingPath={page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.huge },
  cards: { gap: Space.large },
});
