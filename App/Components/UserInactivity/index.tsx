import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

export function UserInactivity({ children }: PropsWithChildren) {
  return <View style={styles.all}>{children}</View>;
}

const styles = StyleSheet.create({ all: { flex: 1 } });
