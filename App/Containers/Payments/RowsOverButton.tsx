import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZynButton } from '../../Components/ZynButton';
import type { ZynButtonProps } from '../../Components/ZynButton';
import { ZynContainer } from '../../Components/ZynContainer';
import { Space } from '../../Theme';
import { PaymentRows } from './PaymentRows';
import type { AnyPaymentTab } from './PaymentRows';

interface RowsOverButtonProps {
  tab: AnyPaymentTab;
  /** Begins a new one of what the rows show. */
  button: Pick<ZynButtonProps, 'text' | 'disabled' | 'onPress'>;
}

/** The body of a screen with one list, and a button that stays at the bottom edge. */
export function RowsOverButton({ tab, button }: RowsOverButtonProps) {
  const { height, fontScale } = useWindowDimensions();
  // Large letters would leave the rows no room: there the button scrolls away above them.
  const isLow = height / fontScale < 480;
  const begin = <ZynButton buttonType="primary" {...button} />;
  return (
    <ZynContainer scrollDisabled style={styles.list} bottomElement={!isLow && begin}>
      <PaymentRows tab={tab} head={isLow && <View style={styles.button}>{begin}</View>} />
    </ZynContainer>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: Space.small },
  button: { paddingVertical: Space.large },
});
