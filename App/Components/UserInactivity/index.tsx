import { useEffect, useRef } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { watchIdleSession } from '../../Services/idleSession';

interface UserInactivityProps {
  /** Seconds without a touch after which the customer is logged out. */
  inactivityTimeoutValue?: number;
  /** Seconds before that at which they are warned. */
  inactivityPreTimeoutValue?: number;
}

/** Holds the whole app and sees every touch on it. It keeps none: each goes on to what it was meant for. */
export function UserInactivity({
  children,
  inactivityTimeoutValue: timeout = 900,
  inactivityPreTimeoutValue: alertBefore = 60,
}: PropsWithChildren<UserInactivityProps>) {
  const session = useRef<ReturnType<typeof watchIdleSession>>(undefined);
  useEffect(() => {
    const watched = watchIdleSession({ timeout, alertBefore });
    session.current = watched;
    return watched.stop;
  }, [timeout, alertBefore]);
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
