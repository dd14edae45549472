import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { LeaveDrawer } from '../../../Components/LeaveDrawer';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { acceptedPaymentTexts } from '../../Payments/acceptedPayment';
import { OutcomeUnknown } from '../../Payments/OutcomeUnknown';
import { MethodCards } from './MethodCards';
import type { EndPage } from './problems';
import type { SepaFlow } from './useBonificoSepaScreen';

/** Replaces the flow once it has ended or can't continue. */
export function EndPages({ end, flow }: { end: EndPage | 'confirmation'; flow: SepaFlow }) {
  const { confirmation, limit, unknown } = flow.t;
  switch (end) {
    case 'otherMethod':
      return <OtherMethod flow={flow} />;
    case 'unknown':
      return <OutcomeUnknown {...unknown} onLeave={flow.leave} />;
    case 'limit':
      return (
        <ConfirmationPage
          picture={<ZynIcon name="icon-state-error-big" width={104} height={104} />}
          title={limit.title}
          text={limit.text}
          button={{ text: limit.button, onPress: flow.leave }}
        />
      );
    default:
      return (
        <ConfirmationPage
          {...acceptedPaymentTexts(confirmation, { day: flow.check?.executionDate })}
          button={{ text: confirmation.button, onPress: flow.finish }}
        />
      );
  }
}

/** Shown after a refused instant transfer: the bank requires an earlier ordinary or urgent transfer to the payee. */
function OtherMethod({ flow }: { flow: SepaFlow }) {
  const { otherMethod, cancelDrawer } = flow.t;
  const [isLeaving, setIsLeaving] = useState(false);
  useBackNavigation(() => setIsLeaving(true));
  const offered = flow.methods.cards.filter(({ method, problem }) => method !== 'ISTANTANEO' && !problem);
  return (
    <>
      <ConfirmationPage
        picture={<ZynIcon name="icon-state-rejected" width={91} height={88} />}
        title={otherMethod.title}
        text={otherMethod.text}
        secondaryButton={{ text: otherMethod.cancel, onPress: () => setIsLeaving(true) }}
        // If the request fails, `useOperation` has already shown the problem.
        button={{
          text: otherMethod.next,
          disabled: !flow.method,
          onPress: () => void flow.prepareOtherMethod().catch(() => {}),
        }}
      >
        <View style={styles.methods}>
          <ZynText as="heading">{otherMethod.choose}</ZynText>
          <MethodCards
            label={otherMethod.choose}
            cards={offered}
            selected={flow.method}
            onSelect={(method) => flow.change({ method })}
          />
        </View>
      </ConfirmationPage>
      <LeaveDrawer
        question={cancelDrawer}
        visible={isLeaving}
        onStay={() => setIsLeaving(false)}
        onLeave={flow.leave}
      />
    </>
  );
}

const styles = StyleSheet.create({ methods: { alignSelf: 'stretch', gap: Space.large } });
