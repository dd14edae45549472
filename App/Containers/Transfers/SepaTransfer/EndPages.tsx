import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { OutcomeUnknown } from '../../Payments/OutcomeUnknown';
import { MethodCards } from './MethodCards';
import type { EndPage } from './problems';
import { texts } from './texts';
import type { SepaFlow } from './useBonificoSepaScreen';

const { confirmation, limit, unknown, otherMethod, cancelDrawer } = texts;

/** What stands in the flow's place once it can't go on, or has come to its end. */
export function EndPages({ end, flow }: { end: EndPage | 'confirmation'; flow: SepaFlow }) {
  const done = useCms('BonificoSepa')[9];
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
          title={cmsText(done?.title, confirmation.title)}
          text={cmsText(done?.subtitle, confirmation.text)}
          button={{ text: confirmation.button, onPress: flow.finish }}
        />
      );
  }
}

/** The bank sends nothing at once to somebody who has never had an ordinary transfer. */
function OtherMethod({ flow }: { flow: SepaFlow }) {
  const text = useCms('BonificoSepa')[7];
  const [isLeaving, setIsLeaving] = useState(false);
  useBackNavigation(() => {
    setIsLeaving(true);
    return true;
  });
  const offered = flow.methods.cards.filter(({ method, problem }) => method !== 'ISTANTANEO' && !problem);
  return (
    <>
      <ConfirmationPage
        picture={<ZynIcon name="icon-state-rejected" width={91} height={88} />}
        title={cmsText(text?.title, otherMethod.title)}
        text={cmsText(text?.subtitle, otherMethod.text)}
        secondaryButton={{ text: otherMethod.cancel, onPress: () => setIsLeaving(true) }}
        // What went wrong has been told.
        button={{
          text: otherMethod.next,
          disabled: !flow.method,
          onPress: () => void flow.prepareOtherwise().catch(() => {}),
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
      <MessageDrawer
        visible={isLeaving}
        onClose={() => setIsLeaving(false)}
        title={cancelDrawer.title}
        texts={[cancelDrawer.text]}
        button={cancelDrawer.button}
        onConfirm={flow.leave}
      />
    </>
  );
}

const styles = StyleSheet.create({ methods: { alignSelf: 'stretch', gap: Space.large } });
