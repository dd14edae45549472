import { useLayoutEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ScrollView } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynContainer } from '../../Components/ZynContainer';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../Components/ZynSafeAreaColored';
import { ApplicationStyles, Space } from '../../Theme';

interface ServicePageProps {
  title: string;
  back: string;
  onBack: () => void;
  /** For what is being changed here: a second way back, beside the first. */
  onCancel?: () => void;
  /** Under the title: what explains the service. */
  help?: ReactNode;
  /** What can be done here. */
  bottom?: ReactNode;
  children: ReactNode;
}

/** A page of a product's service: its facts below each other, and what can be done about them. */
export function ServicePage({ title, back, onBack, onCancel, help, bottom, children }: ServicePageProps) {
  const scroll = useRef<ScrollView>(null);
  // Another page of the same screen begins at its top, however far down the customer has pressed what leads there.
  useLayoutEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [title]);
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={title}
        backButtonText={back}
        onPressBackButton={onBack}
        rightElement1={onCancel && <TextLink light text="Annulla" onPress={onCancel} />}
      >
        {help}
      </ZynHeader>
      <ZynContainer scrollRef={scroll} style={styles.page} bottomElement={bottom}>
        {children}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingVertical: Space.huge, paddingHorizontal: Space.page, gap: Space.large },
});
