import { StyleSheet, View } from 'react-native';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { InstalmentOffer } from '../../Payments/InstalmentOffer';
import { Notice } from '../../Payments/Notice';
import { ReasonField, reasonProblems } from '../../Payments/ReasonField';
import { texts } from './texts';
import type { SepaFlow } from './useBonificoSepaScreen';

const { step5 } = texts;

/** When the transfer is made and what the payee reads of it; then, for who wants that, how it is paid back. */
export function Terms({ flow }: { flow: SepaFlow }) {
  const { values, change, method, instalments } = flow;
  if (instalments.isOpen) {
    return (
      <View style={styles.step}>
        <ZynText as="title">{step5.title}</ZynText>
        <InstalmentOffer
          label={step5.plan}
          plans={instalments.plans}
          selected={instalments.choice}
          onSelect={instalments.choose}
        />
        <ZynText as="caption">{step5.conditions}</ZynText>
      </View>
    );
  }
  const isOrdinary = method === 'ORDINARIO';
  return (
    <View style={styles.step}>
      <ZynText as="title">{step5.title}</ZynText>
      <View>
        <ExecutionDate
          label={step5.date}
          rule={flow.dayRule}
          day={isOrdinary ? values.day : flow.today}
          onChange={flow.setDay}
          disabled={!isOrdinary}
          hint={isOrdinary ? undefined : method === 'URGENTE' ? step5.urgentDate : step5.instantDate}
        />
        <ReasonField
          label={step5.reason}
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
