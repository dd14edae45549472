import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { ZynCheckbox } from '../../../Components/ZynCheckbox';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import { dayRules } from '../../Payments/executionDay';
import { ReasonField } from '../../Payments/ReasonField';
import { findReasonProblem, firstDay, isUrgentOffered } from './days';
import { texts } from './texts';
import type { WizardFlow } from './useTransferWizard';

const { terms, urgentHelp } = texts;

/** Asks for the reason and, for some kinds of transfers, for the execution day. */
export function Terms({ flow }: { flow: WizardFlow }) {
  const { kind, values, change, hasDate } = flow;
  const reason = (
    <ReasonField
      key="reason"
      label={terms.reason}
      value={values.reason}
      onChange={(text) => change({ reason: text })}
      findProblem={findReasonProblem(kind)}
    />
  );
  const date = hasDate && (
    <ExecutionDate
      key="date"
      label={terms.date}
      rule={dayRules.transfer}
      day={values.day}
      hint={terms.dateNote}
      onChange={flow.setDay}
    />
  );
  return (
    <View style={styles.step}>
      {kind === 'sepa' ? [date, reason] : [reason, date]}
      {kind === 'extraSepa' && (
        <View>
          <ZynText as="caption">{terms.insertion}</ZynText>
          <ZynText as="label">{printDate(firstDay())}</ZynText>
        </View>
      )}
      {kind === 'sepa' && <Urgency flow={flow} />}
    </View>
  );
}

function Urgency({ flow: { page, values, change } }: { flow: WizardFlow }) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const isOffered = isUrgentOffered(values.day);
  return (
    <View style={styles.urgent}>
      <ZynCheckbox
        text={terms.urgent}
        checked={values.isUrgent && isOffered}
        disabled={!isOffered}
        onPress={() => change({ isUrgent: !values.isUrgent })}
      />
      <TextLink text={terms.whats} onPress={() => setIsHelpOpen(true)} />
      <MessageDrawer
        visible={isHelpOpen}
        onClose={() => setIsHelpOpen(false)}
        title={urgentHelp.title}
        texts={[urgentHelp.text]}
        button={urgentHelp.button}
        trackingPath={page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: Space.large },
  urgent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
