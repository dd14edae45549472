import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Drawing } from '../../Assets/drawings';
import type { DrawingName } from '../../Assets/drawings';
import { Space } from '../../Theme';
import { ZynButton } from '../ZynButton';
import { ZynText } from '../ZynText';

export interface EmptyStateProps extends PropsWithChildren {
  text: string;
  drawing?: DrawingName;
  button?: string;
  onPress?: () => void;
}

export function EmptyState({ text, drawing = 'empty', button, onPress, children }: EmptyStateProps) {
  const { height } = useWindowDimensions();
  return (
    <View style={styles.state}>
      {/* On a low phone, the smaller drawing keeps the button above the one at the page's bottom. */}
      <Drawing name={drawing} width={height < 600 ? 100 : 160} />
      <ZynText style={styles.text}>{text}</ZynText>
      {button && <ZynButton buttonType="secondary" text={button} onPress={onPress} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: Space.huge, padding: Space.page },
  text: { textAlign: 'center' },
});
