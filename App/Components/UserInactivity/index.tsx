import { useEffect, useRef } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { watchIdleSession } from '../../Services/idleSession';

/** Wraps the whole app and notices every touch, which restarts the idle time. The touches still reach the controls. */
export function UserInactivity({ children }: PropsWithChildren) {
  const session = useRef<ReturnType<typeof watchIdleSession>>(undefined);
  useEffect(() => {
    const idleSession = watchIdleSession();
    session.current = idleSession;
    return idleSession.stop;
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
