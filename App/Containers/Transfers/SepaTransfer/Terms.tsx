import { StyleSheet, View } from 'react-native';
import { Notice } from '../../../Components/Notice';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { InstalmentOffer } from '../../Payments/InstalmentOffer';
import { ReasonField, reasonProblems } from '../../Payments/ReasonField';
import { texts } from './texts';
import type { SepaFlow } from './useBonificoSepaScreen';

const { terms } = texts;

/** The fields for the day and the reason, or the instalment plans if the customer has opened them. */
export function Terms({ flow }: { flow: SepaFlow }) {
  const { values, change, method, instalments } = flow;
  if (instalments.isOpen) {
    return (
      <View style={styles.step}>
        <ZynText as="title">{terms.heading}</ZynText>
        <InstalmentOffer
          label={terms.plan}
          plans={instalments.plans}
          selected={instalments.choice}
          onSelect={instalments.choose}
        />
        <ZynText as="caption">{terms.conditions}</ZynText>
      </View>
    );
  }
  const isOrdinary = method === 'ORDINARIO';
  return (
    <View style={styles.step}>
      <ZynText as="title">{terms.heading}</ZynText>
      <View>
        <ExecutionDate
          label={terms.date}
          rule={flow.dayRule}
          day={isOrdinary ? values.day : flow.today}
          onChange={flow.setDay}
          disabled={!isOrdinary}
          hint={isOrdinary ? undefined : method === 'URGENTE' ? terms.urgentDate : terms.instantDate}
        />
        <ReasonField
          label={terms.reason}
          value={values.reason}
          onChange={(reason) => change({ reason })}
          findProblem={reasonProblems.transfer}
        />
      </View>
      {!!instalments.notice && <Notice text={instalments.notice} />}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.huge } });
