import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApplicationStyles, font, Palette, Space } from '../../Theme';
import { focusHeading } from '../headingFocus';
import { SuccessAnimation } from '../SuccessAnimation';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynIcon } from '../ZynIcon';
import { ZynSafeAreaColored } from '../ZynSafeAreaColored';
import { ZynText } from '../ZynText';

interface Action {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

interface ConfirmationPageProps {
  /** It has been asked for, and takes its time: a clock stands in the place of the tick that draws itself. */
  isPending?: boolean;
  /** In the place of both. */
  picture?: ReactNode;
  title: string;
  text?: string;
  /** What there is to read or to keep besides. */
  children?: ReactNode;
  button: Action;
  /** Stands above the main one. */
  secondaryButton?: Action;
}

/** What the customer sees in the place of a step flow when the operation is done. */
export function ConfirmationPage({
  isPending,
  picture = isPending ? (
    <ZynIcon name="icon-state-wait" color={Palette.state.waiting} fontSize={104} />
  ) : (
    <SuccessAnimation />
  ),
  title,
  text,
  children,
  button,
  secondaryButton,
}: ConfirmationPageProps) {
  // It takes the place of the flow's last step, with the button that was pressed.
  useEffect(focusHeading, []);
  return (
    <ZynSafeAreaColored customBackgroundColor={Palette.surface.main} lightStatusBar={false}>
      <ZynContainer
        round={0}
        style={styles.page}
        bottomElement={
          <View style={styles.buttons}>
            {secondaryButton && <ZynButton buttonType="secondary" {...secondaryButton} />}
            <ZynButton buttonType="primary" {...button} />
          </View>
        }
      >
        {picture}
        <ZynText role="heading" aria-live="polite" style={styles.title}>
          {title}
        </ZynText>
        {!!text && <ZynText style={styles.text}>{text}</ZynText>}
        {children}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    ...ApplicationStyles.column,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.huge,
    padding: Space.page,
  },
  title: { ...font('Bold', 24, 32), textAlign: 'center', color: Palette.text.main },
  text: { textAlign: 'center' },
  buttons: { gap: Space.medium },
});
