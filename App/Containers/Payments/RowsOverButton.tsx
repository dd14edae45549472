import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZynButton } from '../../Components/ZynButton';
import type { ZynButtonProps } from '../../Components/ZynButton';
import { ZynContainer } from '../../Components/ZynContainer';
import { Space } from '../../Theme';
import { PaymentRows } from './PaymentRows';
import type { AnyPaymentTab } from './PaymentRows';

interface RowsOverButtonProps {
  tab: AnyPaymentTab;
  button: Pick<ZynButtonProps, 'text' | 'disabled' | 'onPress'>;
}

/** The content of a screen with a list of payments and a button at the bottom edge. */
export function RowsOverButton({ tab, button }: RowsOverButtonProps) {
  const { height, fontScale } = useWindowDimensions();
  // With large text, a button fixed at the bottom edge would leave no room for the rows, so it scrolls with them.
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
