import { useEffect, useRef } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { watchIdleSession } from '../../Services/idleSession';

/** Holds the whole app and sees every touch on it. It keeps none: each goes on to what it was meant for. */
export function UserInactivity({ children }: PropsWithChildren) {
  const session = useRef<ReturnType<typeof watchIdleSession>>(undefined);
  useEffect(() => {
    const watched = watchIdleSession();
    session.current = watched;
    return watched.stop;
  }, []);
  return (
    <View
      collapsable={false}
      onStartShouldSetResponderCapture={() => {
        session.current?.noteActivity();
        return false;
      }}
      style={styles.all}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
