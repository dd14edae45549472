import { useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ScrollView } from 'react-native';
import { LeaveDrawer } from '../../Components/LeaveDrawer';
import type { LeaveQuestion } from '../../Components/LeaveDrawer';
import { TextLink } from '../../Components/TextLink';
import { ZynContainer } from '../../Components/ZynContainer';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import type { PageName } from '../../Services/tracking';
import { ApplicationStyles, Space } from '../../Theme';

interface ServicePageProps {
  title: string;
  back: string;
  onBack: () => void;
  /** Shows "Annulla" in the header. A press asks this question before the customer leaves. */
  quit?: LeaveQuestion & { onConfirm: () => void };
  trackingPath?: PageName;
  help?: ReactNode;
  bottom?: ReactNode;
  children: ReactNode;
}

export function ServicePage(props: ServicePageProps) {
  const { title, back, onBack, quit, help, bottom, children } = props;
  const [isLeaving, setIsLeaving] = useState(false);
  const scroll = useRef<ScrollView>(null);
  // Some screens show several pages in turn. Scroll to the top when a new page appears.
  useLayoutEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [title]);
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={title}
        backButtonText={back}
        onPressBackButton={onBack}
        rightElement1={quit && <TextLink light text="Annulla" onPress={() => setIsLeaving(true)} />}
      >
        {help}
      </ZynHeader>
      <ZynContainer scrollRef={scroll} style={styles.page} bottomElement={bottom}>
        {children}
      </ZynContainer>
      {quit && (
        <LeaveDrawer
          question={quit}
          visible={isLeaving}
          onStay={() => setIsLeaving(false)}
          onLeave={quit.onConfirm}
          trackingPath={props.trackingPath}
        />
      )}
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingVertical: Space.huge, paddingHorizontal: Space.page, gap: Space.large },
});
