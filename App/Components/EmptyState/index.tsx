import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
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

export const EmptyState = ({ text, drawing = 'empty', button, onPress, children }: EmptyStateProps) => (
  <View style={styles.state}>
    <Drawing name={drawing} width={160} />
    <ZynText style={styles.text}>{text}</ZynText>
    {button && <ZynButton buttonType="secondary" text={button} onPress={onPress} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: Space.huge, padding: Space.page },
  text: { textAlign: 'center' },
});
